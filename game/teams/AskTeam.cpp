#include "game/teams/AskTeam.h"
#include "base/Localization.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTip.h"

TeamAnswer AskTeam(UiButton* button, QObject* host, const std::function<void()>& then)
{
    const auto isFirst = AwaitAnswer(button, [button = QPointer(button)] {
        if (button)
            UiTip::Say(button, Localization::Translate("Obj/Team/Connectioncontent"));
    });
    const auto done = [=, host = QPointer(host)] {
        if (isFirst() && host)
            then();
    };
    return { done, [isFirst] { isFirst(); } };
}
