// Posters of other games, as a web service recommends them for this one. Once all posters are on the device the phone
// is told, and asks for them when it thinks fit. The derived class then shows them, and calls ShowFinish().
#pragma once
#include <QList>
#include <QObject>
#include <QString>

struct CrossPromotionADInfo {
    QString image, package_name; // the picture's address, and the game's name in the phone's store

    void Members(auto& member)
    {
        member("image", image);
        member("package_name", package_name);
    }
};

class CrossPromotionADBase {
public:
    virtual ~CrossPromotionADBase() = default;
    void InitSystem();
    void ShowFinish(); // the player has closed the posters, or won't see them

    bool IsReady() const { return m_initSuccess; } // all posters are here, at least one
    const QList<CrossPromotionADInfo>& CrossPromotionADInfos() const { return m_infos; }

protected:
    virtual QString PackageName() const; // this game's name, for which the service chooses posters
    virtual void ShowAD() = 0;           // the phone asks for the posters, and waits until ShowFinish()
    bool IsAsked() const { return m_isAsked; }

private:
    void ParseConfig(const QByteArray& reply);
    void LookWhetherAllAreHere();

    QList<CrossPromotionADInfo> m_infos;
    bool m_initSuccess = false, m_hasAddListener = false, m_isAsked = false;
    QObject m_host; // requests and listeners end with this object
};
