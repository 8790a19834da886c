// All that the shop sells, one section below the other under an awning. The home screen has one UI_ShopContainer, the
// popup in front of a board another.
//
// Each section is made once, by its template's name. Whenever something has changed, all fill themselves again, and
// those with nothing to sell are hidden. Nothing moves under a finger, nor does what the player reads.
#pragma once
#include "engine/run/Steps.h"
#include "engine/run/Tween.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/controls/TapShield.h"
#include <QHash>

class UI_ShopContainer : public TapShield {
    Q_OBJECT
    REF(QQuickItem, scroll)  // a Flickable; its margins keep the sections clear of what covers its edges
    REF(QQuickItem, content) // holds the sections
public:
    Steps Prepare();      // makes and fills the sections in advance, one a frame
    void RefreshShopUI(); // fills the sections again as soon as the shop is in sight, and no finger on it

    // Goes to where `shelf` is sold. NONE: to the goods for open orders; Free: to today's gifts.
    void Locate(CurrencyID shelf, bool isGliding);

    const QList<ShopSection*>& Sections() const { return m_shown; } // those that sell something now, from top to bottom

    void onCreated() override;
    void onTick(double seconds) override;
    void onDisabled() override { m_wish.reset(); } // a wish only holds for one visit

private slots:
    void ShowSections();
    void Forget();

private:
    struct Wish { // something the player couldn't afford: once they can, the shop leads them back there
        CurrencyID currency;
        int amount;
        double place;
    };

    ShopSection* Section(const QString& name);
    void Fill();
    void Refresh(const QString& name, QList<ShopSection*>& shown); // adds it to `shown` if it sells something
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
    // Stale: something has changed since the sections were filled. Changed: since Prepare() began.
    bool m_isStale = true, m_isChanged = false;
    // Where Locate() has put the shop. It stays there for a moment, even if the sections above it grow.
    CurrencyID m_located = CurrencyID::NONE;
    double m_locatedUntil = 0;
    std::optional<Wish> m_wish;
    tw::PlayPtr m_glide;
    double m_glided = 0; // the glide's place in the last frame
};
