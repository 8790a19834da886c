// A tile on the screen. MatchBoardView tells where the tile belongs, and it gets there from wherever it is.
#pragma once
#include "engine/run/Tween.h"
#include "minigame/package/rules/MatchTile.h"
#include "ui/widgets/paint/UiPart.h"

namespace Match {

class IceFaceController;
class RollEffectItem;

class MatchNormalItem : public UiPart {
public:
    static constexpr QSizeF whole { 138, 158 };
    struct Spot {
        QPointF middle;
        double scale = 1; // below 1 if the pile is too large for its room
        double z = 0;
        bool operator==(const Spot&) const = default;
    };

    MatchNormalItem(int id, QQuickItem* parent);
    const int id;           // as in Manager_MatchGame
    int place = 0;          // MatchTile::place
    bool isLeaving = false; // two equal tiles have come: all three are about to leave

    // ---- Where the tile belongs
    const Spot& Home() const { return m_home; }
    QRectF HomeRect() const;
    void FallTo(const Spot& home, double top, double delay); // from `top`, off the screen
    void FlyTo(const Spot& home, double delay = 0);          // flies in an arc
    void SlideTo(const Spot& home);                          // makes room for others, even while the tile flies
    double LandsIn() const;                                  // seconds until the tile lies where it belongs
    void IgnoreTapsUntilItLies();                            // such taps were meant for what was there before
    bool HearsTaps() const;

    // ---- On the way
    void Lift(); // a finger is on the tile
    void Refuse();
    void Hop(double height, double delay = 0);
    void Swirl(QPointF middle, double radius, double seconds); // once around `middle`
    void Pack(QPointF basket, double delay);                   // flies into the basket, and is destroyed

    // ---- How the tile looks
    static UiLook LookOf(const QString& face); // empty: a tile without a picture
    const QString& Face() const { return m_face; }
    void ShowFace(const QString& face);
    void RollTo(const QString& face, const QStringList& others, double seconds);
    bool IsCovered() const { return m_isCovered; }
    void SetCovered(bool covered, double delay = 0);
    int Ice() const;
    void SetIce(int left);
    void LoseIce(const QQuickItem* counter); // the ice flies to `counter`

private:
    static constexpr double flying = 1000; // z of tiles that fly, above all that lie
    struct Pose {
        QPointF middle;
        double scale = 1, turn = 0;
    };
    using Way = std::function<Pose(double seconds)>;
    void Go(double seconds, Way way, double delay = 0);
    void Place();
    void Settle(const Spot& home);
    QPointF Middle() const { return position() + QPointF(width(), height()) / 2 - m_shift; }

    Spot m_home;
    Way m_way; // the current flight; it ends at m_home
    double m_time = 0, m_landsAt = 0;
    double m_hearsFrom = 0; // taps count from then on, by loop().unscaledTime
    QPointF m_shift;        // how far the tile still has to slide
    tw::PlayPtr m_motion, m_slide, m_fade;

    QString m_face;
    bool m_isCovered = false;
    UiPart* const m_dark;
    QPointer<IceFaceController> m_ice;
    QPointer<RollEffectItem> m_roll; // until the face has come
};

}
