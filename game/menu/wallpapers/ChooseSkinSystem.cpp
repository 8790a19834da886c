#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/actions/UI_Manager.h"

using Quelto::JsonUtil::Serialize;
using Quelto::JsonUtil::TryDeserialize;

namespace {
struct FestivalSkin {
    QString name;
    MergeLevelType board;
    const char *title, *story, *lock;
};
}

static const QList<FestivalSkin>& festivalSkins()
{
    using L = MergeLevelType;
    static const QList<FestivalSkin> all {
        { "halloween_Skin", L::halloween, "Wallpaper/Halloween", "Obj/Chapter/Content/Halloween",
            "Obj/Wallpaper/Btn4" },
        { "christmas_Skin", L::christmas, "Wallpaper/Xmas", "Obj/Chapter/Content/Xmas", "Obj/Wallpaper/Btn5" },
        { "valentine_Skin", L::lover, "Wallpaper/Valentine", "Obj/Chapter/Content/Valentine", "Obj/Wallpaper/Btn6" },
        { "thanksgiving_Skin", L::thanksgiving, "Wallpaper/Thanksgiven", "Obj/Chapter/Content/Thanksgiven",
            "Obj/Wallpaper/Btn7" },
        { "newyear_Skin", L::newYear, "Wallpaper/SpringFestival", "Obj/Chapter/Content/SpringFestival",
            "Obj/Wallpaper/Btn8" },
        { "daily8_Skin", L::daily8, "Wallpaper/Easter", "Obj/Chapter/Content/Easter", "Obj/Wallpaper/Btn9" },
    };
    return all;
}

static const FestivalSkin* findFestival(const QString& name)
{
    for (const auto& festival : festivalSkins())
        if (festival.name == name)
            return &festival;
    return nullptr;
}

static const ChapterData* findChapter(const QString& name)
{
    for (const auto& chapter : ChapterData::All())
        if (chapter.picture == name)
            return &chapter;
    return nullptr;
}

static int chapterNumber(const QString& name) // below 0: it belongs to none
{
    const auto* chapter = findChapter(name);
    return chapter ? int(chapter - ChapterData::All().data()) : -1;
}

ChooseSkinSystem& ChooseSkinSystem::Instance() { return single<ChooseSkinSystem>(); }

// ---- Winning and choosing

void ChooseSkinSystem::SetSkinByName(const QString& name)
{
    if (!ReturnUnLockSkinList().contains(name))
        return;
    m_curSkinName = name;
    UI_Manager::InvokeRefreshEvent({}, "page_Play_RefreshBackground");
}

void ChooseSkinSystem::Win(const QString& name)
{
    if (!IsNew(name))
        m_newSkins = m_newSkins->isEmpty() ? name : m_newSkins + ',' + name;
    m_curSkinName = name;
    UI_Manager::InvokeRefreshEvent({}, "page_Play_RefreshBackground");
}

void ChooseSkinSystem::CompleteLevel(int level)
{
    for (const auto& chapter : ChapterData::All())
        if (chapter.maxLevel == level)
            Win(chapter.picture);
}

void ChooseSkinSystem::SetFestivalSkin(MergeLevelType board)
{
    const QString name = SkinOf(board);
    if (name.isEmpty() || m_festivalSkins->contains(name))
        return;
    m_festivalSkins = m_festivalSkins.get() + QStringList(name);
    Win(name);
}

bool ChooseSkinSystem::IsNew(const QString& name) const { return m_newSkins->split(',').contains(name); }

void ChooseSkinSystem::SetSeen()
{
    if (HasNews())
        m_newSkins = QString();
}

// ---- Asking

QStringList ChooseSkinSystem::ReturnAllSkinList(int* usable) const
{
    const int level = TaskGoalsManager::Instance().curLevelIndex();
    QStringList all, locked;
    for (const auto& chapter : ChapterData::All())
        (chapter.maxLevel < level ? all : locked) << chapter.picture;
    all << m_festivalSkins.get(); // TODO(seasons): and those that can be won now
    if (const auto& day = DailyActiveSystem::Instance(); day.GetNoComplete())
        if (const QString prize = SkinOf(day.Daily_Type()); !prize.isEmpty() && !all.contains(prize))
            all << prize;
    if (usable)
        *usable = int(all.size());
    return all + locked;
}

QStringList ChooseSkinSystem::ReturnUnLockSkinList() const
{
    const auto& line = TaskGoalsManager::Instance();
    QStringList names;
    for (const auto& chapter : ChapterData::All())
        if (chapter.maxLevel < line.curLevelIndex() + line.IsCompleteAllChapter())
            names << chapter.picture;
    return names + m_festivalSkins.get();
}

QString ChooseSkinSystem::SkinOf(MergeLevelType board)
{
    for (const auto& festival : festivalSkins())
        if (festival.board == board)
            return festival.name;
    return {};
}

QString ChooseSkinSystem::GetSkinTitle(const QString& name) const
{
    if (const auto* festival = findFestival(name))
        return Localization::Translate(festival->title);
    const auto* chapter = findChapter(name);
    return chapter ? Localization::Translate(chapter->maxLevel ? chapter->title : "Obj/ChapterTitle0") : QString();
}

QString ChooseSkinSystem::GetSkinChapter(const QString& name) const
{
    const int chapter = chapterNumber(name);
    return chapter > 0 ? Localization::Translate("Obj/Wallpaper/Chapter", { QString::number(chapter) })
        : chapter == 0 ? Localization::Translate("Obj/Wallpaper/Prologue")
                       : Localization::Translate("Obj/Wallpaper/Festival");
}

QString ChooseSkinSystem::GetSkinDescStory(const QString& name) const
{
    if (const auto* festival = findFestival(name))
        return Localization::Translate(festival->story);
    const int chapter = chapterNumber(name);
    return chapter < 0 ? QString() : Localization::Translate("Obj/Chapter/Content" + QString::number(chapter));
}

QString ChooseSkinSystem::GetLockDesc(const QString& name) const
{
    if (const auto* festival = findFestival(name))
        return Localization::Translate(festival->lock);
    const auto* chapter = findChapter(name);
    return chapter ? Localization::Translate("Obj/Wallpaper/Btn2", { QString::number(chapter->maxLevel) }) : QString();
}

// ---- The cloud copy

Json ChooseSkinSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "curName", curSkinName() }, { "festivalSkin", Serialize(m_festivalSkins.get()) } };
}

void ChooseSkinSystem::SetSaveDataFromFirestore(const Json& block)
{
    if (const QString name = block["curName"].toQString(); !name.isEmpty())
        m_curSkinName = name;
    QStringList won;
    if (TryDeserialize(block["festivalSkin"].toQString(), won) && !won.isEmpty())
        m_festivalSkins = won;
    m_newSkins = QString(); // those of the game that was here before
}
