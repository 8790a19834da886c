// Deals faces with a way through: the game plays the pile itself, and gives each tile its face as it is taken, so that
// the tray never fills up. Around faces that the level fixes, that may fail.
#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

bool Manager_MatchGame::DoLayoutCheckDeadEndLogic(const std::optional<MatchCurve>& digging)
{
    const QList<int> tiles = TilesFromTheTop();
    std::vector<bool> isTaken(m_tiles.size());

    std::vector<QList<int>> above(m_tiles.size()); // by tile: those that have to go before it
    for (int tile : tiles)
        if (m_tiles[tile].place == MatchTile::Pile)
            for (int other : m_tiles[tile].mItemConfig_->mHighLevelItems_)
                if (m_tiles[other].place == MatchTile::Pile)
                    above[tile].append(other);
    for (const QList<int>& stack : mTemporaryStorage_)
        for (qsizetype i = 1; i < stack.size(); ++i)
            above[stack[i - 1]].append(stack[i]);

    QStringList tray; // the faces in the tray at each step of the game that is played here
    for (int tile : mCollectingItems_)
        tray.append(m_tiles[tile].mFaceTypeStr_);
    const auto withInTray = [&](int count) {
        QStringList faces = mMatchItemFaceStorge_.keys();
        faces.removeIf([&](const QString& face) { return tray.count(face) != count; });
        return faces;
    };

    bool isWayThrough = true;
    for (int step = 0;; ++step) {
        QList<int> free;
        for (int tile : tiles)
            if (!isTaken[tile] && std::ranges::all_of(above[tile], [&](int other) { return isTaken[other]; }))
                free.append(tile);
        if (free.isEmpty())
            return isWayThrough;
        const auto third
            = std::ranges::find_if(free, [&](int tile) { return tray.count(m_tiles[tile].mFaceTypeStr_) == 2; });
        if (third != free.end()) // a fixed face that completes a pair is taken at once
            free = { *third };
        const int count = int(free.size());
        const double time = TimeOf(step, int(m_tiles.size()));
        const int place = digging ? int(digging->At(time) * count) : chance().below(count);
        const int tile = free[std::clamp(place, 0, count - 1)];
        isTaken[tile] = true;

        QString& face = m_tiles[tile].mFaceTypeStr_;
        if (face.isEmpty()) {
            // The tray first fills with `keep` different faces; then one becomes a pair, and a pair is completed at once.
            const int keep = std::clamp(int(Group().mSaveLayoutAlive_KeepItemCountCurve_.At(time)), 1, trayPlaces - 2);
            QStringList faces = withInTray(2);
            if (faces.isEmpty() && tray.size() < keep)
                faces = withInTray(0);
            if (faces.isEmpty())
                faces = withInTray(1);
            if (faces.isEmpty()) // what the tray lacks lies deeper, on tiles with a fixed face
                faces = mMatchItemFaceStorge_.keys();
            face = TakeFace(faces[chance().below(int(faces.size()))]);
        }
        tray.append(face);
        if (tray.count(face) == 3)
            tray.removeAll(face);
        isWayThrough = isWayThrough && tray.size() < trayPlaces;
    }
}

}
