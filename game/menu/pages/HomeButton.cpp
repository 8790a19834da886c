#include "game/menu/pages/HomeButton.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "game/shell/GameManager.h"

REGISTER(HomeButton)

void HomeButton::Show(const HomeFeature& feature)
{
    onClick = feature.open;
    if (const QString picture = feature.picture(); picture != std::exchange(m_picture, picture))
        GameManager::ShowPicture(face, picture);
    const QDateTime end = feature.end ? feature.end() : QDateTime();
    const std::chrono::milliseconds left(feature.now().msecsTo(end));
    m_hasEnd = end.isValid();
    m_label = m_hasEnd ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(left) : Localization::Translate(feature.label());
    const QString text = feature.news ? feature.news() : QString();
    news->setVisible(!text.isEmpty());
    news->SetText(text);
    emit changed();
}
