// Shows the pile, the tray and the tiles put aside. Each tile flies from wherever it is to where the game says that it
// belongs. The whole view is one touch area: a tap takes the uppermost free tile under the finger, but none that has
// just come there, and a double tap takes only one.
#pragma once
#include "engine/scene/Touch.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include "minigame/package/view/MatchNormalItem.h"

class Picture;

namespace Match {

class MatchBoardView : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, pile)       // the room for the pile
    REF(QQuickItem, tray)       // seven places of equal width. A red rim around the tray warns when only one is left
    REF(QQuickItem, aside)      // three places of equal width for stacks of tiles put aside
    REF_OPT(QQuickItem, basket) // three equal tiles fly into it
    REF_OPT(QQuickItem, iceCounter) // ice that the player has won flies there
public:
    explicit MatchBoardView(QQuickItem* parent = nullptr);
    void Begin(std::shared_ptr<Manager_MatchGame> game); // the game's tiles rain in and replace the last game's
    void Rain();                                         // lets all tiles of the pile fall in from above
    double FliesFor() const;                             // seconds until all tiles lie where they belong
    QRectF PlaceOf(int tile) const;                      // where the tile belongs, on the canvas

    // Tiles are 138 by 158, and lie this far from each other; each layer is a little higher. A pile that is too large
    // for its room is drawn smaller.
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
    QPointer<QQuickItem> m_layer;    // holds the game's tiles and their effects
    QList<MatchNormalItem*> m_tiles; // by id, as in Manager_MatchGame::Tiles(); null: gone
    QList<MatchNormalItem*> m_row;   // tiles in the tray, with those that are about to leave
    bool m_isWhirling = false;       // a shuffle has begun, and tiles still show their old faces
    double m_packedAt = 0;           // when the last three tiles lie in the basket, by loop().time
    UiPart* const m_rim;
    Picture* const m_glow;

    QPointer<MatchNormalItem> m_held;
    Stage::Tap m_taken; // the last tap that took a tile
};

}
