#include "game/teams/chat/ItemChatMsg_Helps.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/teams/LeagueManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(ItemChatMsg_Helps)

static void sendBolt(QPointF from, QPointF to)
{
    constexpr double size = 110;
    const QPointF corner(size / 2, size / 2);
    auto* bolt = new Picture(stage().canvas);
    bolt->setSource("26a1");
    bolt->setSize({ size, size });
    bolt->setPosition(from - corner);
    motion::play(tw::move(bolt, to - corner, .45, QEasingCurve::InQuad), bolt)->completed
        = [bolt] { destroyItem(bolt); };
}

void ItemChatMsg_Helps::RefreshUI()
{
    ItemChatMsgBase::RefreshUI();
    const auto& request = data<ChatMsg_Helps>();
    ShowProgress(request.current_helps.size(), request.need_helps);
    if (btn_Claim)
        ShowButton(CanHelp(request), "Obj/Team/Help");
}

void ItemChatMsg_Helps::Act(QPointF from, Answered answered)
{
    const auto helped = [=, face = QPointer(img_Avatar.get())] {
        answered();
        if (face && face->isVisible())
            sendBolt(from, FlyTargets::MiddleOf(face));
    };
    LeagueManager::Instance().HelpOthers(data<ChatMsg_Helps>(), from, helped, answered);
}
