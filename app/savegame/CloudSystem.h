// Which copy of the saved game wins, that of this phone or that of the cloud: looks when the player signs in, asks before
// it replaces a game that has been played, and keeps watch over every upload.
#pragma once
#include "engine/Service.h"
#include <QDateTime>

class CloudSystem : public Service {
    Q_OBJECT
public:
    static CloudSystem& Instance() { return service<CloudSystem>(); }

    void JustifyFirestorePlayerData(bool autoSignInCheck);
    void ForceDownloadCloudData();
    void RecoveryFirestorePlayerData(); // the player wants the cloud's

    // The game up to the cloud, if that is allowed now; `done` hears whether it has arrived.
    void SavePlayerDataAndUploadCloud(std::function<void(bool)> done = {});

    QDateTime FirestoreDataDate() const { return m_date; } // of the copy in the cloud; no date: not known

private:
    QDateTime m_date;
};
