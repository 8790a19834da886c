// Offers an advert again that the phone didn't have: the notice bar tells the player once there is one after all,
// within some minutes and on a calm screen. The advert pays what it would have paid the first time.
#pragma once
#include "game/ads/AdManager.h"
#include <optional>

class AdRetry : public QObject {
    Q_OBJECT
public:
    static AdRetry& Instance();

    struct Film {
        ADTag adTag;
        std::function<void()> completedCB;
        QString saveAdKey;
        std::function<bool()> can; // empty: always
    };
    void PlayAdFail(const Film& film);       // replaces the advert that failed before
    void RemovePlayAdFailEvent(ADTag adTag); // the player has asked for this advert again

    std::optional<ADTag> OnOffer() const; // none: a notice would come too late
    void Watch(QPointF from);

private:
    void Look();
    std::optional<Film> m_film;
    double m_failed = 0; // when the advert failed, in the loop's unscaled time
    int m_calmSeconds = 0;
};
