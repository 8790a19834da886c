#include "game/shell/player/AvatarSystem.h"
#include "base/SaveUtils.h"
#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "ui/panels/UISystem.h"
#include <QRegularExpression>

static const QString savedKey = "saveKey_myAvatarList";
static const QString isWon = "Avatar_BP"; // so begin those that not everybody has

static QString textOf(const QStringList& avatars)
{
    return QString::fromStdString(Json(Json::Array(avatars.begin(), avatars.end())).write());
}

static QStringList avatarsIn(const QString& text) // a JSON list, or what is left of one
{
    static const QRegularExpression whole(R"("Avatar_\w+")");
    QStringList avatars;
    for (const auto& found : whole.globalMatch(text))
        if (const QString name = found.captured().remove('"'); !avatars.contains(name))
            avatars << name;
    return avatars;
}

AvatarSystem::AvatarSystem()
{
    SaveUtils::GetList(savedKey); // keeps a damaged one aside
    const QString text = SaveUtils::GetString(savedKey);
    m_special = avatarsIn(text);
    if (!text.isEmpty() && text != textOf(m_special))
        SaveUtils::SetString(savedKey, textOf(m_special)); // or it would be found damaged with every start
}

QStringList AvatarSystem::normalAvatarList()
{
    QStringList all;
    for (int i = 1; i <= 11; ++i)
        all << "Avatar" + QString::number(i);
    return all;
}

void AvatarSystem::Save(const QStringList& avatars)
{
    if (!avatars.isEmpty())
        SaveUtils::SetString(savedKey, textOf(avatars));
}

void AvatarSystem::GetNewAvatar(const QString& name)
{
    if (!name.startsWith(isWon) || m_special.contains(name))
        return;
    m_special << name;
    Save(m_special);
    UIPanelData_NewAvatarTips question(name);
    question.DataUniqueID = name; // each of several has its own
    UISystem::Instance().AddToWaitShowList(question);
}

Json AvatarSystem::GetSaveDataToFirestore() const { return Json::Object { { "AvatarList", textOf(m_special) } }; }

void AvatarSystem::SetSaveDataFromFirestore(const Json& block) { Save(avatarsIn(block["AvatarList"].toQString())); }
