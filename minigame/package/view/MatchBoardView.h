// The pile, the tray and what was put aside, as one shows them. Each tile flies from wherever it is to where the game says
// that it belongs. All of it is one touch area: the uppermost free tile under the finger counts, but none that has just
// come there, and a double tap means one.
#pragma once
#include "engine/scene/Touch.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include "minigame/package/view/MatchNormalItem.h"

class Picture;

namespace Match {

class MatchBoardView : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, pile)       // room for it
    REF(QQuickItem, tray)       // its seven places, each a seventh of it. A rim around it calls when only one is left
    REF(QQuickItem, aside)      // the three places beside it, each a third
    REF_OPT(QQuickItem, basket) // into which three equal ones fly
    REF_OPT(QQuickItem, iceCounter) // where won ice flies
public:
    explicit MatchBoardView(QQuickItem* parent = nullptr);
    void Begin(std::shared_ptr<Manager_MatchGame> game); // its tiles rain in, in place of those that are there
    void Rain();                                         // once more
    double FliesFor() const;                             // seconds until all of them lie where they belong
    QRectF PlaceOf(int tile) const;                      // on the canvas, where it belongs

    // Tiles are 138 by 158, and lie so far from each other; each layer is a little higher. A pile with no room is smaller.
    static constexpr double mMatchItemsWidth_ = 138, mMatchItemsHeight_ = 144, layerHeight = 8;

private:
    // ---- Where tiles belong
    using Spot = MatchNormalItem::Spot;
    Spot PileSpot(int tile) const;
    Spot AsideSpot(int stack, int height) const;
    Spot TraySpot(int place) const;
    void MakePile();
    void Put(MatchNormalItem* item, int place, const Spot& spot, double delay = 0);

    // ---- What the game says
    QStringList Faces() const;
    void Refresh();
    void RefreshLook(MatchNormalItem* item);
    void ArrangeTray();
    void Eliminate(const QList<int>& tiles);
    void Pack(const QList<MatchNormalItem*>& tiles);
    void Shine(QPointF at);
    void Shuffle();
    void End();

    // ---- Fingers
    MatchNormalItem* TileAt(QPointF point) const;
    void Press(QPointF canvas);
    void Release(bool isOnTile);
    void Refuse(MatchNormalItem* covered);

    std::shared_ptr<Manager_MatchGame> m_game;
    QPointer<QQuickItem> m_layer;    // of a level's tiles, with all that goes on there
    QList<MatchNormalItem*> m_tiles; // as in the game; null: gone
    QList<MatchNormalItem*> m_row;   // in the tray, with those that are about to go
    bool m_isWhirling = false;       // they keep their old faces for a while
    double m_packedAt = 0;           // the last three lie in the basket; of the loop's time
    UiPart* const m_rim;
    Picture* const m_glow;

    QPointer<MatchNormalItem> m_held;
    Stage::Tap m_taken; // the last one
};

}
