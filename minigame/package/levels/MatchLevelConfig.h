// A level of the tile game, as its file in content/levels draws it: for each layer where it begins, and rows of "x", one for
// each tile. A space is as wide as a tile, "-" half as wide. Which tile lies on which, and their number, follows from that.
//
//   { "shape": "heart", "kinds": 9, "close": [[0, 0.9], [1, 0]],
//     "layers": [ { "at": [0.5, 0.5], "rows": [" x  x ", "xxxxxx"] } ],
//     "fans": [ { "at": [0, 6], "to": "right", "tiles": 5 } ] }
//
// Faces are dealt by depth ("close", and "late" for tiles that get their face late), with a way through ("carry",
// "dig"), or by chance. The tiles of a fan lie a fifth apart, or as "step" says: 0.3. The first lies on top, or with
// "last": true the last one.
// Several piles, played one after the other: { "piles": [ {...}, {...} ] }. A time limit: "seconds".
//
// A pile may name the faces that it deals after the jigsaw's own, each with a letter. Others come only if "kinds" asks
// for more:
//
//   "faces": { "f": "Fox", "d": "Duck" }, "layers": [ { "at": [0, 0], "rows": ["fxxd"] } ],
//   "fans": [ { "at": [0, 2], "to": "right", "tiles": "xfx" } ]
//
// The letter in place of an x is a tile that always begins with this face. Whatever such faces lack to go by threes is
// dealt to the x.
#pragma once
#include "engine/data/Json.h"
#include <QPointF>
#include <QSizeF>
#include <QStringList>
#include <memory>
#include <optional>
#include <vector>

namespace Match {

enum class JigsawDifficulty { Easy, Hard }; // the two sets of levels

// A number that may change while a pile is dealt: 3, or [[0, 2], [0.5, 4], [1, 3]], with straight lines between.
class MatchCurve {
public:
    MatchCurve(double value = 0) : m_points { { 0, value } } {}
    explicit MatchCurve(const Json& json, double fallback = 0);
    double At(double time) const; // `time`: 0 to 1, how much of the pile is dealt

private:
    std::vector<QPointF> m_points;
};

struct MatchItemConfig {         // a tile; its id is its place in the group's list
    QPointF mGridPosition_;      // the tile's middle, counted in tiles from the upper left corner of the pile
    int layer = 0;               // 0: on the blanket
    QList<int> mHighLevelItems_; // tiles that lie on this one
    QList<int> mLowLevelItems_;  // tiles that this one lies on
    QString mLockFaceTypeStr_;   // the tile always begins with this face; empty: it is dealt one
    bool isFan = false;          // in a fan, but not its top: dealt by depth, the tile gets its face when it lies free
    bool isFanTop = false;       // the top of a fan, whose face rolls in as the pile appears
};

struct MatchLevelGroupConfig {          // a pile
    std::vector<MatchItemConfig> items; // in the order in which they are drawn, the lowest first
    QSizeF size;                        // in tiles

    // Kinds of tiles: first the faces that some tiles always begin with, then the jigsaw's, then the pile's own, then any
    // of the list.
    int mMaxUseItemType_ = 0;
    QStringList faces;
    QStringList mRandomUseMatchItemTypesList_;

    // How faces are dealt: by depth, if neither of the two is set.
    bool mUseAllRandomAlgorithm_ = false;
    bool mUseSaveLayoutAliveAlgorithm_ = false; // leaves a way through: the level can be won

    // By depth, from the lowest tile up: near 0 equal tiles lie far from each other, near 1 close by. A level that falls to 0
    // shows many kinds on top.
    MatchCurve mDifficultFactor_Layout_ = .5;
    MatchCurve mDifficultFactor_DelaySetFace_ = .5; // how close equal tiles lie that get their face late

    // With a way through: how many tiles without their equals the player has to hold in the tray, and how deep the way
    // digs (0: the uppermost tiles first; none: anywhere).
    MatchCurve mSaveLayoutAlive_KeepItemCountCurve_ = 3;
    std::optional<MatchCurve> mSaveLayoutAlive_SelectItemByDepthCurve_;
};

struct MatchLevelConfig {
    std::vector<MatchLevelGroupConfig> mGroupsConfigList_; // the piles, played one after the other
    int mLevelLimitTime_ = 0;                              // seconds; 0: no limit

    // Null, and a line in the error log, if the file is damaged or the tiles of a pile can't all go by threes.
    static std::shared_ptr<const MatchLevelConfig> Read(const Json& file);
    static std::shared_ptr<const MatchLevelConfig> Load(JigsawDifficulty set, int index); // reads each file once
    static int Count(JigsawDifficulty set);
};

}
