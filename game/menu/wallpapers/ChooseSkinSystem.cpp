#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "ui/actions/UI_Manager.h"

void ChooseSkinSystem::SetSkinByName(const QString& name)
{
    m_curSkinName = name;
    UI_Manager::InvokeRefreshEvent({}, "page_Play_RefreshBackground");
}

void ChooseSkinSystem::SetFestivalSkin(MergeLevelType) {}

QStringList ChooseSkinSystem::ReturnAllSkinList(int* usable) const
{
    QStringList all;
    for (const auto& chapter : ChapterData::All())
        all << chapter.picture;
    if (usable)
        *usable = 1;
    return all;
}

QStringList ChooseSkinSystem::ReturnUnLockSkinList() const { return { "chapter00_Skin" }; }

ChooseSkinSystem::getSkinType ChooseSkinSystem::ReturnGetSkinTypeByName(const QString&) const
{
    return completeChapter;
}

QString ChooseSkinSystem::GetSkinDescStory(const QString&) const { return {}; }

Json ChooseSkinSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "curName", curSkinName() }, { "festivalSkin", "[]" } };
}

void ChooseSkinSystem::SetSaveDataFromFirestore(const Json& block)
{
    const QString name = block["curName"].toQString();
    const auto& chapters = ChapterData::All();
    if (std::any_of(chapters.begin(), chapters.end(), [&](auto& chapter) { return chapter.picture == name; }))
        m_curSkinName = name;
}
