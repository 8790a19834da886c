// A player who has finished some of Benjamin's pictures.
#pragma once
#include "engine/data/Json.h"
#include "minigame/package/state/GameSaver.h"

inline void winPictures(const QStringList& pictures, int count = 1, bool isNew = true)
{
    Json::Object dates, counts, news;
    for (const QString& picture : pictures) {
        dates.emplace_back(picture.toStdString(), "2026/5/3");
        counts.emplace_back(picture.toStdString(), count);
        news.emplace_back(picture.toStdString(), isNew);
    }
    const Json record = Json::Object { { "JigsawActive_CollectDate", Json(dates).write() },
        { "JigsawActive_CollectCount", Json(counts).write() }, { "JigsawActive_CollectIsNew", Json(news).write() } };
    Match::GameSaver::SetDownLoadDataFromFirestore(QString::fromStdString(record.write()));
}
