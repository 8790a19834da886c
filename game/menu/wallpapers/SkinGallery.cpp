#include "game/menu/wallpapers/SkinGallery.h"
#include "base/AudioManager.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/menu/HVPageView.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(SkinGallery)

constexpr int inARow = 3;

bool SkinGallery::HasNews() { return ChooseSkinSystem::Instance().HasNews(); }

void SkinGallery::onCreated()
{
    newest->onUse = [this] { WearFrom(newest); };
    wall->count = [this] { return int(m_others.size() + inARow - 1) / inARow; };
    wall->sizeAt = [](int) { return 576; };
    wall->bind = [this](QQuickItem* cell, int row) { FillRow(cell, row); };
}

void SkinGallery::FillRow(QQuickItem* cell, int row)
{
    int next = row * inARow;
    for (auto* child : cell->childItems())
        if (auto* story = qobject_cast<UI_CollectStoryItem*>(child)) {
            const bool isThere = next < m_others.size();
            story->setVisible(isThere);
            if (isThere)
                story->SetData(m_others[next++]);
            if (!story->onUse)
                story->onUse = [=, this] { WearFrom(story); };
        }
}

// The newest picture hangs alone. Below it hang the others that were won, the last one first, and then those that are
// still to come.
void SkinGallery::Show()
{
    const auto& skins = ChooseSkinSystem::Instance();
    QStringList won = skins.ReturnUnLockSkinList();
    if (won.isEmpty()) // the tables are still on their way
        return;
    const auto last = won.indexOf(skins.LastWonSkin());
    newest->SetData(won.takeAt(last < 0 ? won.size() - 1 : last));
    m_others = QStringList(won.rbegin(), won.rend());
    if (m_others.removeOne(ChooseSkinSystem::squareSkin)) // first, as the square changes all the time
        m_others.prepend(ChooseSkinSystem::squareSkin);
    for (const QString& name : skins.ReturnAllSkinList())
        if (name != newest->SkinName() && !won.contains(name))
            m_others << name;
}

void SkinGallery::Refresh()
{
    Show();
    wall->reload();
    auto& skins = ChooseSkinSystem::Instance();
    if (skins.IsNew(newest->SkinName()))
        newest->DropCloth();
    skins.SetSeen();
    loop().startSteps(this, [this] { return Light(); });
}

// All is dark until the paintings are drawn, which takes some frames. Then the lamp goes on.
Steps SkinGallery::Light()
{
    for (QQuickItem* dark : { light.get(), static_cast<QQuickItem*>(newest), static_cast<QQuickItem*>(wall) })
        dark->setOpacity(0);
    co_await untilImagesCome();
    newest->setOpacity(1);
    wall->setOpacity(1);
    tw::play(tw::fade(light, 1, .3), light);
}

void SkinGallery::RefreshLanguageText()
{
    Show();
    wall->refresh();
}

// A small copy of the picture flies to the home page's tab: the home page wears it from now on.
void SkinGallery::WearFrom(UI_CollectStoryItem* story)
{
    RefreshLanguageText();
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    auto* menu = UISystem::Instance().TryGetUI("UI_MainMenu");
    const auto* home = menu ? findItem(menu, QString("tabs/tab%1").arg(HVPageView::Home)) : nullptr;
    if (!home)
        return;
    auto* copy = new Painting(UISystem::Instance().GetUIParent(UIShowLayer::Top));
    const auto* painting = story->img_skin.get();
    copy->setSize(painting->size());
    copy->SetPicture(painting->picture());
    copy->SetBand(painting->band());
    copy->setPosition(painting->mapToItem(copy->parentItem(), {}));
    const QPointF to
        = home->mapToItem(copy->parentItem(), home->boundingRect().center()) - copy->boundingRect().center();
    const auto flight = tw::sequence();
    flight->insert(0, tw::scale(copy, 140 / copy->width(), .55, QEasingCurve::InOutQuad));
    flight->insert(.1, tw::move(copy, to, .5, QEasingCurve::InQuad));
    flight->insert(.5, tw::fade(copy, 0, .1));
    tw::play(flight, copy)->completed = [copy] { destroyItem(copy); };
}
