#include "game/menu/pages/HomeButton.h"
#include "base/Localization.h"
#include "base/MyTimer.h"

REGISTER(HomeButton)

void HomeButton::Show(const HomeFeature& feature)
{
    setObjectName(feature.name);
    face->setSource(feature.picture());
    SetRamp(feature.ramp());

    const QDateTime end = feature.end ? feature.end() : QDateTime();
    const std::chrono::milliseconds left(feature.now().msecsTo(end));
    label->SetIsTime(end.isValid());
    label->SetText(
        end.isValid() ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(left) : Localization::Translate(feature.label()));
    if (title) {
        title->SetText(Localization::Translate(feature.label()));
        label->setVisible(end.isValid());
    }
    if (caption) {
        caption->SetText(feature.keepsLabel ? Localization::Translate(feature.label()) : QString());
        caption->setVisible(end.isValid() && !caption->text().isEmpty());
    }

    const QString text = feature.news ? feature.news() : QString();
    news->setVisible(!text.isEmpty());
    news->SetText(text);
}
