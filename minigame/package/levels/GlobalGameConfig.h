// The settings of the tile game: lives, prices, and the jigsaws with their pictures. They stand in
// content/settings/Match_GlobalGameConfig.json.
#pragma once
#include <QMap>
#include <QStringList>
#include <chrono>

namespace Match {

struct CommonConfig {
    int mPowerMaxValue_ = 0;
    std::chrono::seconds mPowerRecoveryTime_ {};                                                   // for one life
    int mUsePropRecycleCostGold_ = 0, mUsePropRollBackCostGold_ = 0, mUsePropShuffleCostGold_ = 0; // gems
    int mPieceCostCoins_ = 0; // coins, for a piece's first game in a turn
};

struct JigsawCollectItemConfig { // a picture
    QString mId_;
    QString mIcon_;               // the picture's address in the catalogue
    QString mNameStr_, mDescStr_; // names of texts
};

struct JigsawActiveGroupConfig { // the theme of a jigsaw's turn
    QString mId_, mName_;
    QStringList mCollectItemFace_; // faces of tiles that only this theme has
    QStringList mCollectProps_;    // ids of the turn's three pictures
};

struct JigsawCollectGroupConfig { // a page of the collection
    QString mId_, title_;
    QMap<int, QStringList> rewardDict; // the page's chests: pictures needed, and prizes such as "coins,100"
    QStringList mCollectProps_;
};

class GlobalGameConfig {
public:
    static const GlobalGameConfig& GetConfig();
    GlobalGameConfig();

    CommonConfig mCommonConfig_;
    struct {
        QList<JigsawActiveGroupConfig> mActiveDatas_;          // the themes of all turns
        QMap<QString, JigsawActiveGroupConfig> mSpecialDatas_; // by day, "12/24": unused, like all weekly turns
        int OpenLevel = 0;                                     // the level of the town that opens weekly turns
    } mJigsawConfig_;
    QList<JigsawCollectItemConfig> mJigsawCollectConfig_;
    QList<JigsawCollectGroupConfig> mJigsawCollectGroupConfig_;

    const JigsawActiveGroupConfig* GetJigsawGroupConfigBy(const QString& id) const; // null: unknown id
    const JigsawCollectItemConfig* GetJigsawItemConfigBy(const QString& id) const;
    const JigsawCollectGroupConfig* GetJigsawCollectGroupConfigBy(const QString& id) const;
};

}
