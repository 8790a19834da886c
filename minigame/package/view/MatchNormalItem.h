// A tile on the screen. The board tells it where it belongs, and it gets there from wherever it is.
#pragma once
#include "engine/run/Tween.h"
#include "minigame/package/rules/MatchTile.h"
#include "ui/widgets/paint/UiPart.h"

namespace Match {

class IceFaceController;

class MatchNormalItem : public UiPart {
public:
    static constexpr QSizeF whole { 138, 158 };
    struct Spot {
        QPointF middle;
        double scale = 1; // of a pile that has no room
        double z = 0;
        bool operator==(const Spot&) const = default;
    };

    MatchNormalItem(int id, QQuickItem* parent);
    const int id;           // in the rules
    int place = 0;          // as in MatchTile
    bool isLeaving = false; // two equal ones have come

    // ---- Where it belongs
    const Spot& Home() const { return m_home; }
    QRectF HomeRect() const;
    void FallTo(const Spot& home, double top, double delay); // from above
    void FlyTo(const Spot& home, double delay = 0);          // in an arc
    void SlideTo(const Spot& home);                          // aside, also while it flies
    double LandsIn() const;                                  // seconds
    void IgnoreTapsUntilItLies();                            // they were meant for something else
    bool HearsTaps() const;

    // ---- On the way
    void Lift(); // by a finger
    void Refuse();
    void Hop(double height, double delay = 0);
    void Swirl(QPointF middle, double radius, double seconds); // once around it
    void Pack(QPointF basket, double delay);                   // and it is gone

    // ---- How it looks
    static UiLook LookOf(const QString& face); // empty: with nothing on it
    const QString& Face() const { return m_face; }
    void ShowFace(const QString& face);
    void RollTo(const QString& face, const QStringList& others, double seconds);
    bool IsCovered() const { return m_isCovered; }
    void SetCovered(bool covered, double delay = 0);
    int Ice() const;
    void SetIce(int left);
    void LoseIce(const QQuickItem* counter); // it flies there

private:
    static constexpr double flying = 1000; // above all that lies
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
    Way m_way; // ends at its home
    double m_time = 0, m_landsAt = 0;
    double m_hearsFrom = 0; // of the loop's unscaled time
    QPointF m_shift;        // what it still has to slide
    tw::PlayPtr m_motion, m_slide, m_fade;

    QString m_face;
    bool m_isCovered = false;
    UiPart* const m_dark;
    QPointer<IceFaceController> m_ice;
};

}
