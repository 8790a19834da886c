/*
 * Keeps one tab per label and slides the choice between them. Build makes the tabs anew when the
 * labels change; Choose runs the tabs' shares to 1 or 0 and calls Arrange at each step, where the
 * subclass places things by those shares.
 */
#include "ui/widgets/UiChoice.h"
#include "engine/Guard.h"
#include "engine/Scene.h"
#include "engine/Tween.h"

UiTab::UiTab(QQuickItem* parent)
    : TouchItem(parent), line(new UiPart(this)), label(new UiPart(this)), icon(new Picture(this))
{
}

void UiTab::onHeld(bool held)
{
    tw::kill(this);
    tw::play(tw::scale(this, held ? .95 : 1, held ? .08 : .18, held ? QEasingCurve::OutQuad : QEasingCurve::OutBack));
}

UiChoice::UiChoice(QQuickItem* parent) : Node(parent), plate(new UiPart(this))
{
    connect(this, &UiChoice::tabsChanged, this, &UiChoice::Build);
}

void UiChoice::Build()
{
    for (auto* tab : std::exchange(tabs, {}))
        destroyItem(tab);
    for (int i = 0; i < m_labels.size(); ++i) {
        auto* tab = new UiTab(this);
        tab->setObjectName(QString("tab%1").arg(i));
        tab->share = i == m_chosen;
        tab->onClick = [this, i] {
            if (i == m_chosen)
                return;
            // Choose comes first, so onChange already finds the new index in chosen(). Calls to
            // Choose from code do not reach onChange.
            Choose(i);
            if (onChange)
                guard("onChange", [&] { onChange(i); });
        };
        tabs.push_back(tab);
    }
    Arrange();
}

void UiChoice::Choose(int index)
{
    if (index == std::exchange(m_chosen, index))
        return;
    std::vector<double> from;
    for (const auto* tab : tabs)
        from.push_back(tab->share);
    const auto slide = [=, this](double share) {
        // Starting from the present shares lets a new choice take over mid-slide: a tab at .25
        // that is now chosen stands at .625 at half share.
        for (size_t i = 0; i < from.size(); ++i)
            tabs[i]->share = from[i] + ((int(i) == index) - from[i]) * share;
        Arrange();
    };
    tw::kill(plate);
    if (isActive())
        tw::play(tw::value(.28, slide, QEasingCurve::OutCubic), plate);
    else
        slide(1);
    emit chosenChanged();
}

void UiChoice::SetBadge(int index, const QString& text)
{
    // Index 2 on an empty list first fills it to three entries.
    while (m_badges.size() <= index)
        m_badges << QString();
    m_badges[index] = text;
    emit badgesChanged();
}

void UiChoice::geometryChange(const QRectF& now, const QRectF& before)
{
    Node::geometryChange(now, before);
    if (now.size() != before.size())
        Arrange();
}
