#include "ui/tutorial/UI_TutorDialog.h"
#include "base/Localization.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_TutorDialog)

void UI_TutorDialog::Say(const QString& key)
{
    setVisible(!key.isEmpty());
    if (std::exchange(m_key, key) == key || key.isEmpty())
        return;
    nameText->SetText(Localization::Translate("Obj/Role/Name/C1"));
    dialogText->SetText(Localization::Translate(key));
    setScale(.8);
    motion::play(tw::scale(this, 1, .25, QEasingCurve::OutBack), this);
}
