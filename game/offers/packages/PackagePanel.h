// A case that opens, packed with things for money: the package that the town has on offer, or Rosalie's lunch box for a
// player who has run out of energy. The panel shows one offer, and closes when that has ended.
//
// UIPanel_NovicePackage and its like are the templates; what they differ in stands in PackagePanel.cpp.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/offers/packages/DiscountSeal.h"
#include "game/offers/packages/PackageCase.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"
#include <QEasingCurve>

class PackagePanel : public OfferPanel {
    Q_OBJECT
    Q_PROPERTY(int kind MEMBER m_kind NOTIFY packed) // a PackageCase::Kind
    REF(UiText, text_des)
    REF(UiText, text_originalPrice)
    REF(UiTitle, text_gemNum)
    REF(DiscountSeal, text_discount)
    REF(ClockItem, text_countDown)
    REF(PayButton, btn_Buy)
    REF(PackageCase, lid)
    REF(PackageCase, clasps)
    REF(QQuickItem, rewardGrid)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY packed)
    Q_PROPERTY(QString figure MEMBER m_figure NOTIFY packed)
    Q_PROPERTY(double opened MEMBER m_opened NOTIFY moved) // 0: the lid is shut
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onTick(double seconds) override;

signals:
    void packed();
    void moved();

protected:
    bool IsOnOffer() const override;
    Steps HideTween() override;

private:
    void Fill(const Rewards& rewards);
    void ShowOldPrice();
    Steps Open();
    Steps Shut();
    void Swing(double to, double seconds, QEasingCurve ease);

    int m_kind = PackageCase::Suitcase;
    QString m_title, m_figure;
    double m_originalPrice = 0, m_opened = 0;
    RunPtr m_opening;
    QList<QQuickItem*> m_things;
};
