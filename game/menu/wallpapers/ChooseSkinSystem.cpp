#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/actions/UI_Manager.h"

using Quelto::JsonUtil::Serialize;
using Quelto::JsonUtil::TryDeserialize;

namespace {
struct OtherSkin { // a picture that belongs to no chapter
    QString name;
    std::optional<MergeLevelType> board; // the event whose prize it is; none for the town square
    const char *title, *story, *lock;
};
}

static const QList<OtherSkin>& otherSkins()
{
    using L = MergeLevelType;
    static const QList<OtherSkin> all {
        { ChooseSkinSystem::squareSkin, {}, "Wallpaper/Square", "Obj/Chapter/Content/Square",
            "Obj/Wallpaper/BtnSquare" },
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

static const OtherSkin* findOther(const QString& name)
{
    for (const auto& other : otherSkins())
        if (other.name == name)
            return &other;
    return nullptr;
}

static const ChapterData* findChapter(const QString& name)
{
    for (const auto& chapter : ChapterData::All())
        if (chapter.picture == name)
            return &chapter;
    return nullptr;
}

static int chapterNumber(const QString& name) // below 0: no chapter has this picture
{
    const auto* chapter = findChapter(name);
    return chapter ? int(chapter - ChapterData::All().data()) : -1;
}

ChooseSkinSystem& ChooseSkinSystem::Instance() { return single<ChooseSkinSystem>(); }

static bool hasSquare()
{
    const auto& square = DressUpManager::Instance();
    return square.IsOpen() && !square.IsShowChangeAnim();
}

QString ChooseSkinSystem::curSkinName() const
{
    return m_wearsSquare && hasSquare() ? squareSkin : m_curSkinName.get();
}

// ---- Winning and choosing

void ChooseSkinSystem::SetSkinByName(const QString& name)
{
    if (ReturnUnLockSkinList().contains(name))
        Wear(name);
}

void ChooseSkinSystem::WearSquare() { Wear(squareSkin); }

void ChooseSkinSystem::Wear(const QString& name)
{
    m_wearsSquare = name == squareSkin;
    if (!m_wearsSquare)
        m_curSkinName = name;
    UI_Manager::InvokeRefreshEvent({}, "page_Play_RefreshBackground");
}

void ChooseSkinSystem::Win(const QString& name)
{
    if (!IsNew(name))
        m_newSkins = m_newSkins->isEmpty() ? name : m_newSkins + ',' + name;
    m_lastWonSkin = name;
    Wear(name);
}

void ChooseSkinSystem::CompleteLevel(int level)
{
    for (const auto& chapter : ChapterData::All())
        if (chapter.maxLevel == level)
            Win(chapter.picture);
}

void ChooseSkinSystem::SetFestivalSkin(MergeLevelType board)
{
    if (AddFestivalSkin(board))
        Win(SkinOf(board));
}

bool ChooseSkinSystem::AddFestivalSkin(MergeLevelType board)
{
    const QString name = SkinOf(board);
    if (name.isEmpty() || m_festivalSkins->contains(name))
        return false;
    m_festivalSkins = m_festivalSkins.get() + QStringList(name);
    return true;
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
    (hasSquare() ? all : locked).prepend(squareSkin);
    all << m_festivalSkins.get();
    const auto& day = DailyActiveSystem::Instance();
    for (const auto board :
        { FestivalSystem::Instance().OpenFestival(), day.GetNoComplete() ? day.Daily_Type() : MergeLevelType::none })
        if (const QString prize = SkinOf(board); !prize.isEmpty() && !all.contains(prize))
            all << prize;
    if (usable)
        *usable = int(all.size());
    return all + locked;
}

QStringList ChooseSkinSystem::ReturnUnLockSkinList() const
{
    const auto& line = TaskGoalsManager::Instance();
    QStringList names;
    if (hasSquare())
        names << squareSkin;
    for (const auto& chapter : ChapterData::All())
        if (chapter.maxLevel < line.curLevelIndex() + line.IsCompleteAllChapter())
            names << chapter.picture;
    return names + m_festivalSkins.get();
}

QString ChooseSkinSystem::SkinOf(MergeLevelType board)
{
    for (const auto& other : otherSkins())
        if (other.board == board)
            return other.name;
    return {};
}

QString ChooseSkinSystem::GetSkinTitle(const QString& name) const
{
    if (const auto* other = findOther(name))
        return Localization::Translate(other->title);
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
    if (const auto* other = findOther(name))
        return Localization::Translate(other->story);
    const int chapter = chapterNumber(name);
    return chapter < 0 ? QString() : Localization::Translate("Obj/Chapter/Content" + QString::number(chapter));
}

QString ChooseSkinSystem::GetLockDesc(const QString& name) const
{
    if (const auto* other = findOther(name))
        return Localization::Translate(other->lock);
    const auto* chapter = findChapter(name);
    return chapter ? Localization::Translate("Obj/Wallpaper/Btn2", { QString::number(chapter->maxLevel) }) : QString();
}

// ---- The cloud copy

Json ChooseSkinSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "curName", m_curSkinName.get() }, { "square", m_wearsSquare.get() },
        { "festivalSkin", Serialize(m_festivalSkins.get()) } };
}

void ChooseSkinSystem::SetSaveDataFromFirestore(const Json& block)
{
    if (const QString name = block["curName"].toQString(); !name.isEmpty())
        m_curSkinName = name;
    m_wearsSquare = block["square"].toBool();
    QStringList won;
    if (TryDeserialize(block["festivalSkin"].toQString(), won) && !won.isEmpty())
        m_festivalSkins = won;
    m_newSkins = QString(); // what is noted belongs to the game that was here before
    m_lastWonSkin = QString();
}
