/*
 * When enabled while adverts are ignored, hides its item and shows go_replace, if set.
 */
#include "ui/widgets/controls/ADIgnoreComponent.h"
#include "base/PlayGameTimeManager.h"

REGISTER(ADIgnoreComponent)

void ADIgnoreComponent::onEnabled()
{
    if (!PlayGameTimeManager::Instance().IsIgnoreAD())
        return;
    item()->setVisible(false);
    if (go_replace)
        go_replace->setVisible(true);
}
