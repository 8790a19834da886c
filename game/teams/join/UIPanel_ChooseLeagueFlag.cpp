#include "game/teams/join/UIPanel_ChooseLeagueFlag.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/controls/UiClickable.h"

REGISTER(UIPanel_ChooseLeagueFlag)

struct FlagChosen : Signal<const QString&> {};
Signal<const QString&>& UIPanel_ChooseLeagueFlag::chooseFlagAct() { return single<FlagChosen>(); }

UIPanel_ChooseLeagueFlag::UIPanel_ChooseLeagueFlag()
{
    for (int i = 1; catalogue().has(QString("FlagsAtlas[flag_%1]").arg(i)); ++i)
        m_flags << QString("flag_%1").arg(i);
}

void UIPanel_ChooseLeagueFlag::OnInitUI()
{
    UIPanelBase::OnInitUI();
    for (const auto& flag : m_flags)
        findItem<UiClickable>(flagTrans, flag)->onClick = [this, flag] { ChooseLeagueFlagClick(flag); };
}

Steps UIPanel_ChooseLeagueFlag::OnShowUI()
{
    txtTitle->SetText(Localization::Translate("Obj/Team/Logo"));
    const auto* request = dynamic_cast<UIPanelData_ChooseLeagueFlag*>(UIPanelData.get());
    Check(request ? request->flag : QString());
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_ChooseLeagueFlag::ChooseLeagueFlagClick(const QString& flag)
{
    Check(flag);
    chooseFlagAct()(flag);
}

void UIPanel_ChooseLeagueFlag::Check(const QString& flag)
{
    auto* cell = flag.isEmpty() ? nullptr : findItem(flagTrans, flag);
    imgCheck->setVisible(cell);
    if (cell)
        imgCheck->setPosition(cell->position() + QPointF(cell->width() - 62, cell->height() - 78));
}
