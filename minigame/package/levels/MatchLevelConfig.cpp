/*
 * Turns the JSON drawing of a level into piles of tiles with positions, overlaps and rules for
 * dealing faces. Load looks in the store of known levels first and otherwise passes the file to
 * Read, which has ReadPile build each pile and gives up the level if one can't go by threes.
 * Within a pile the order of steps counts: fans, then layers from the lowest up, then Link,
 * because a tile's place in the list is its id and also decides which of two overlapping tiles is
 * on top.
 */
#include "minigame/package/levels/MatchLevelConfig.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Single.h"
#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include <QHash>
#include <QRectF>
#include <algorithm>
#include <cmath>

namespace Match {

// Points have to be listed in order of time, as At() searches them by halves. A plain number or a
// missing entry gives no points, so one is made from the number or the fallback: At() can rely on
// at least one.
MatchCurve::MatchCurve(const Json& json, double fallback)
{
    for (const Json& point : json.array())
        m_points.emplace_back(point[0].toDouble(), point[1].toDouble());
    if (m_points.empty())
        m_points.emplace_back(0, json.toDouble(fallback));
}

double MatchCurve::At(double time) const
{
    // Outside the points the curve stays flat. Inside, `after` is strictly later than `time` and
    // the point before it is not, so way.x() is never 0, even if two points share a time. With
    // [[0, 2], [0.5, 4], [1, 3]] and time 0.25 the result is 2 + 2 * 0.25 / 0.5 = 3.
    const auto after = std::ranges::upper_bound(m_points, time, {}, &QPointF::x);
    if (after == m_points.begin() || after == m_points.end())
        return after == m_points.end() ? m_points.back().y() : after->y();
    const QPointF from = after[-1], way = *after - from;
    return from.y() + way.y() * (time - from.x()) / way.x();
}

namespace {
QPointF Place(const Json& at) { return { at[0].toDouble(), at[1].toDouble() }; }

using Letters = QHash<char, QString>; // by letter, the face that its tiles begin with; empty for "x": any

void ReadLayer(const Json& layer, int height, const Letters& faces, std::vector<MatchItemConfig>& items)
{
    // The file gives the upper left corner, while tiles are kept by their middle: hence the half.
    const QPointF at = Place(layer["at"]) + QPointF(.5, .5);
    for (double y = at.y(); const Json& row : layer["rows"].array()) {
        for (double x = at.x(); const char sign : row.toText()) {
            // A sign without an entry places no tile and only moves on. From 0, "x-x" puts tiles
            // at .5 and 2.
            if (const auto face = faces.find(sign); face != faces.end())
                items.push_back({ .mGridPosition_ = { x, y }, .layer = height, .mLockFaceTypeStr_ = *face });
            x += sign == '-' ? .5 : 1;
        }
        y += 1;
    }
}

void ReadFan(const Json& fan, const Letters& faces, std::vector<MatchItemConfig>& items)
{
    static const QHash<QString, QPointF> ways { { "up", { 0, -1 } }, { "down", { 0, 1 } }, { "left", { -1, 0 } },
        { "right", { 1, 0 } } };
    // An unknown direction gives a step of zero, so that all tiles of the fan lie on one spot.
    const QPointF step = ways.value(fan["to"].toQString()) * fan["step"].toDouble(.2);
    const Json& tiles = fan["tiles"]; // their number, or a letter for each
    // A number becomes that many x, 3 being "xxx", so both ways of writing a fan share the loop
    // below.
    const std::string signs = tiles.isText() ? tiles.toText() : std::string(std::max(0, int(tiles.toInt())), 'x');
    const int count = int(signs.size());
    const bool lastOnTop = fan["last"].toBool();
    for (int i = 0; i < count; ++i) {
        // The tile added last lies on top. For the first to be on top, the fan is therefore built
        // from its far end: three tiles go in at places 2, 1, 0.
        const int place = lastOnTop ? i : count - 1 - i;
        const bool isTop = i == count - 1;
        // Unlike in the rows of a layer, an unknown letter still makes a tile here, one without a
        // fixed face.
        const QString face = faces.value(signs[place]);
        items.push_back({ .mGridPosition_ = Place(fan["at"]) + QPointF(.5, .5) + place * step,
            .mLockFaceTypeStr_ = face,
            .isFan = !isTop && face.isEmpty(),
            .isFanTop = isTop });
    }
}

// Of two tiles that overlap, the one later in the list lies on top.
void Link(std::vector<MatchItemConfig>& items)
{
    // Slightly less than 1, so that neighbours exactly one tile apart don't count as overlapping
    // through rounding. Tiles half a width apart do.
    const auto overlap = [](double a, double b) { return std::abs(a - b) < .999; };
    for (size_t low = 0; low < items.size(); ++low)
        for (size_t high = low + 1; high < items.size(); ++high) {
            const QPointF a = items[low].mGridPosition_, b = items[high].mGridPosition_;
            if (overlap(a.x(), b.x()) && overlap(a.y(), b.y())) {
                items[low].mHighLevelItems_ += int(high);
                items[high].mLowLevelItems_ += int(low);
            }
        }
}

MatchLevelGroupConfig ReadPile(const Json& pile)
{
    MatchLevelGroupConfig group;
    Letters letters { { 'x', {} } };
    for (const auto& [letter, face] : pile["faces"].object())
        group.faces += letters[letter[0]] = face.toQString();
    for (const Json& fan : pile["fans"].array())
        ReadFan(fan, letters, group.items);
    // The lowest layer has height 0, as have the tiles of fans. Since the fans are already in the
    // list, layers cover them where they meet.
    for (int height = 0; const Json& layer : pile["layers"].array())
        ReadLayer(layer, height++, letters, group.items);
    Link(group.items);

    QRectF bounds;
    for (const auto& item : group.items)
        bounds |= QRectF(item.mGridPosition_ - QPointF(.5, .5), QSizeF(1, 1));
    group.size = bounds.size();
    // Moves the pile so that its bounds begin at 0, 0: if its leftmost tile has its middle at 2.5,
    // that becomes .5. The overlaps found by Link() depend only on distances and stay true.
    for (auto& item : group.items)
        item.mGridPosition_ -= bounds.topLeft();

    group.mMaxUseItemType_ = int(pile["kinds"].toInt());
    group.mRandomUseMatchItemTypesList_ = MatchItemsSpriteConfig::GetConfig().Common();
    // "carry" wins over "close" if a pile has both. With "close" alone faces go by depth, with
    // neither by chance.
    group.mUseSaveLayoutAliveAlgorithm_ = pile.find("carry");
    group.mUseAllRandomAlgorithm_ = !pile.find("carry") && !pile.find("close");
    group.mDifficultFactor_Layout_ = MatchCurve(pile["close"], .5);
    group.mDifficultFactor_DelaySetFace_ = MatchCurve(pile["late"], .5);
    group.mSaveLayoutAlive_KeepItemCountCurve_ = MatchCurve(pile["carry"], 3);
    // Without "dig" the curve stays unset, which means something else than a curve of 0.
    if (const Json* dig = pile.find("dig"))
        group.mSaveLayoutAlive_SelectItemByDepthCurve_ = MatchCurve(*dig);
    return group;
}

// Whatever fixed faces lack to go by threes, the other tiles have to make up for.
bool CanGoByThrees(const std::vector<MatchItemConfig>& items)
{
    QHash<QString, int> fixed;
    for (const auto& item : items)
        if (!item.mLockFaceTypeStr_.isEmpty())
            ++fixed[item.mLockFaceTypeStr_];
    size_t least = 0;
    // Rounds up to the next multiple of three. Four tiles of one fixed face and one of another
    // need 6 + 3 = 9 places, so a pile of 9 passes and one of 6 does not.
    for (const int count : fixed)
        least += (count + 2) / 3 * 3;
    return !items.empty() && items.size() % 3 == 0 && least <= items.size();
}

QString LevelAddress(JigsawDifficulty set, int index)
{
    // Indexes count from 0, file names from 01: the first easy level is levels/easy/easy01.json.
    return QString("levels/%1/%1%2.json")
        .arg(set == JigsawDifficulty::Easy ? "easy" : "hard")
        .arg(index + 1, 2, 10, QChar('0'));
}

struct KnownLevels {
    QHash<QString, std::shared_ptr<const MatchLevelConfig>> all;
};
}

std::shared_ptr<const MatchLevelConfig> MatchLevelConfig::Read(const Json& file)
{
    auto level = std::make_shared<MatchLevelConfig>();
    level->mLevelLimitTime_ = int(file["seconds"].toInt());
    // A file without "piles" is itself the only pile.
    for (const Json& pile : file.find("piles") ? file["piles"].array() : Json::Array { file }) {
        const auto& group = level->mGroupsConfigList_.emplace_back(ReadPile(pile));
        if (!CanGoByThrees(group.items) || group.mMaxUseItemType_ < 1) {
            qCritical("A pile's %zu tiles of %d kinds can't go by threes", group.items.size(), group.mMaxUseItemType_);
            return nullptr;
        }
    }
    return level->mGroupsConfigList_.empty() ? nullptr : level;
}

std::shared_ptr<const MatchLevelConfig> MatchLevelConfig::Load(JigsawDifficulty set, int index)
{
    const QString address = LevelAddress(set, index);
    // A level that couldn't be read stays null, so the next call tries its file again. The
    // reference points into the hash, so nothing may be added to the hash until the result is
    // stored.
    auto& level = single<KnownLevels>().all[address];
    if (!level)
        level = Read(Json::parse(catalogue().read(address)));
    return level;
}

int MatchLevelConfig::Count(JigsawDifficulty set)
{
    // Stops at the first gap: with files 01, 02 and 04 the count is 2.
    int count = 0;
    while (catalogue().has(LevelAddress(set, count)))
        ++count;
    return count;
}

}
