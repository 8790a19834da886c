// Posters of other games, as a web service recommends them for this one. Once all of them are on the device the phone hears
// of it, and asks for them when it thinks fit. Who derives from this shows them then, and says when that is over.
#pragma once
#include <QList>
#include <QObject>
#include <QString>

struct CrossPromotionADInfo {
    QString image, package_name; // its address, and the game's name in the phone's store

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
    void ShowFinish(); // the player has closed them, or never gets to see them

    bool IsReady() const { return m_initSuccess; } // every poster is here, and there is one
    const QList<CrossPromotionADInfo>& CrossPromotionADInfos() const { return m_infos; }

protected:
    virtual QString PackageName() const; // whom the service recommends them for
    virtual void ShowAD() = 0;           // the phone asks for them, and waits until ShowFinish()
    bool IsAsked() const { return m_isAsked; }

private:
    void ParseConfig(const QByteArray& reply);
    void LookWhetherAllAreHere();

    QList<CrossPromotionADInfo> m_infos;
    bool m_initSuccess = false, m_hasAddListener = false, m_isAsked = false;
    QObject m_host; // what waits ends with it
};
