// All that the shop sells, one section below the other under an awning. The home screen's shop and the popup in front of a
// board have one each.
//
// It makes each section once, by the name of its template, lets all fill themselves again whenever something has changed,
// and hides those that have nothing to sell. They stand still under a finger, and what the player reads stays in its place.
#pragma once
#include "engine/run/Steps.h"
#include "engine/run/Tween.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/controls/TapShield.h"
#include <QHash>

class UI_ShopContainer : public TapShield {
    Q_OBJECT
    REF(QQuickItem, scroll)  // a Flickable, whose margins lie below what covers its edges
    REF(QQuickItem, content) // in it: the sections
public:
    Steps Prepare();      // makes and fills the sections before anybody sees them, one a frame
    void RefreshShopUI(); // once it is in sight, and no finger on it

    // To where this currency is sold. NONE: to what the open orders lack; Free: to today's gifts.
    void Locate(CurrencyID shelf, bool isGliding);

    const QList<ShopSection*>& Sections() const { return m_shown; } // that sell something now, from top to bottom

    void onCreated() override;
    void onTick(double seconds) override;
    void onDisabled() override { m_wish.reset(); } // the next visit has its own

private slots:
    void ShowSections();
    void Forget();

private:
    struct Wish { // the player has too little for it. Once he has more, he is led back there
        CurrencyID currency;
        int amount;
        double place;
    };

    ShopSection* Section(const QString& name);
    void Fill();
    void Refresh(const QString& name, QList<ShopSection*>& shown); // joins them if it has something to sell
    void Show(const QList<ShopSection*>& sections);
    void Stack();
    double Place() const { return scroll->property("contentY").toDouble(); }
    double Margin(const char* side) const { return scroll->property(side).toDouble(); }
    double PlaceOf(CurrencyID shelf) const;
    void PutAt(double place);
    void GlideTo(double place);
    void CatchGlide();

    QHash<QString, QPointer<ShopSection>> m_made;
    QList<ShopSection*> m_shown;
    bool m_isStale = true, m_isChanged = false; // since it was filled; since Prepare() began to
    CurrencyID m_located = CurrencyID::NONE;    // so long it is still there, even if what is above it grows
    double m_locatedUntil = 0;
    std::optional<Wish> m_wish;
    tw::PlayPtr m_glide;
    double m_glided = 0; // where it has come to
};
