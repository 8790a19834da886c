/*
 * Keeps a tab item for each label and gives it a share from 0 to 1. Choosing, leaning and
 * refreshing change shares, texts or the number of tabs and then call Arrange(), where a subclass
 * turns the shares into places. A tap runs through the tab's onClick to Choose() and then to
 * onChange, so a choice made by code isn't reported as the player's.
 */
#include "ui/widgets/controls/UiChoice.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

UiTab::UiTab(QQuickItem* parent)
    : UiClickable(parent),
      line(new UiPart(this)),
      icon(new Picture(this)),
      label(new UiTitle(this)),
      badge(new UiDot(this))
{
}

UiChoice::UiChoice(QQuickItem* parent) : Node(parent), plate(new UiPart(this))
{
    setFlag(ItemHasContents);
    connect(this, &UiChoice::lookChanged, this, &UiChoice::Refresh);
}

UiTab* UiChoice::NewTab(int index)
{
    auto* tab = new UiTab(this);
    tab->setObjectName(QString("tab%1").arg(index));
    tab->share = index == m_chosen;
    tab->onClick = [this, index] {
        if (index == m_chosen)
            return;
        Choose(index);
        if (onChange)
            guard("onChange", [&] { onChange(index); });
    };
    return tab;
}

void UiChoice::Refresh()
{
    while (int(tabs.size()) < labels().size())
        tabs.push_back(NewTab(tabs.size()));
    // Tabs go from the end, so those that stay keep the index that their name and onClick were
    // made with.
    for (; int(tabs.size()) > labels().size(); tabs.pop_back())
        destroyItem(tabs.back());
    for (size_t i = 0; i < tabs.size(); ++i) {
        tabs[i]->label->SetText(labels()[i]);
        tabs[i]->badge->SetText(badges().value(i));
        tabs[i]->badge->setVisible(!badges().value(i).isEmpty());
    }
    Arrange();
}

void UiChoice::Choose(int index)
{
    // After a Lean() the shares may stand between two tabs, so even the same index has to glide
    // back to rest, but without chosenChanged.
    const bool isSame = index == std::exchange(m_chosen, index);
    if (isSame && !m_leans)
        return;
    m_leans = false;
    std::vector<double> from;
    for (const auto* tab : tabs)
        from.push_back(tab->share);
    // Starts from the shares as they are, so a choice in the middle of a glide doesn't jump: a tab
    // at .4 that becomes the chosen one is at .4 + .6 * .5 = .7 halfway. The smaller of the two
    // sizes counts, as new labels may add or remove tabs meanwhile.
    const auto slide = [=, this](double share) {
        for (size_t i = 0; i < std::min(from.size(), tabs.size()); ++i)
            tabs[i]->share = from[i] + ((int(i) == index) - from[i]) * share;
        Arrange();
    };
    motion::glide(this, plate, 0, 1, .28, slide);
    if (!isSame)
        emit chosenChanged();
}

void UiChoice::Lean(double place)
{
    m_leans = true;
    // A glide still running from Choose() would write over the shares set here.
    tw::kill(plate);
    place = std::clamp<double>(place, 0, int(tabs.size()) - 1);
    // Place 2.4 gives tab 2 a share of .6, tab 3 one of .4 and the others 0.
    for (size_t i = 0; i < tabs.size(); ++i)
        tabs[i]->share = std::max(0., 1 - std::abs(place - int(i)));
    Arrange();
}

void UiChoice::SetBadge(int index, const QString& text)
{
    QStringList changed = badges();
    while (changed.size() <= index)
        changed << QString();
    changed[index] = text;
    SetBadges(changed);
}

void UiChoice::geometryChange(const QRectF& now, const QRectF& before)
{
    Node::geometryChange(now, before);
    if (now.size() != before.size())
        Arrange();
}
