#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using Quelto::JsonUtil::Serialize;
using Quelto::JsonUtil::TryDeserialize;

static const QString isWon = "Avatar_BP"; // portraits that have to be won begin so

AvatarSystem& AvatarSystem::Instance() { return single<AvatarSystem>(); }

QStringList AvatarSystem::normalAvatarList()
{
    QStringList all;
    for (int i = 1; i <= 11; ++i)
        all << "Avatar" + QString::number(i);
    return all;
}

void AvatarSystem::GetNewAvatar(const QString& name)
{
    if (!name.startsWith(isWon) || m_special->contains(name))
        return;
    m_special = m_special.get() + QStringList(name);
    UIPanelData_NewAvatarTips question(name);
    question.DataUniqueID = name; // two new portraits at once ask one after the other
    UISystem::Instance().AddToWaitShowList(question);
}

Json AvatarSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "AvatarList", Serialize(m_special.get()) } };
}

void AvatarSystem::SetSaveDataFromFirestore(const Json& block)
{
    if (QStringList won; TryDeserialize(block["AvatarList"].toQString(), won) && !won.isEmpty())
        m_special = won;
}
