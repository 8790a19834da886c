// An advert that the phone didn't have is offered again: who wanted to watch it is told by the notice bar once there is one
// after all, within some minutes and on a calm screen. It pays what it would have paid the first time.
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
    void PlayAdFail(const Film& film);       // in place of the one before
    void RemovePlayAdFailEvent(ADTag adTag); // the player has asked for that one again by himself

    std::optional<ADTag> OnOffer() const; // none: the notice comes too late
    void Watch(QPointF from);

private:
    void Look();
    std::optional<Film> m_film;
    double m_failed = 0; // of the loop's unscaled time
    int m_calmSeconds = 0;
};
