/*
 * Hands requests to the layer of the given type and tells listeners about them; without such a
 * layer nothing happens.
 */
#include "ui/panels/UIService.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Stage.h"

namespace Quelto::UI2 {

UIService& UIService::Instance() { return single<UIService>(); }

void UIService::Initialize() { catalogue().make("GameUIRoot", stage().canvas); }

void UIService::Open(Type type, const UIDataBase& request)
{
    if (auto* layer = GetUILayer(type)) {
        // Told first, so also for a request that then waits or is dropped.
        OnOpenUIEvent(type, request);
        layer->Open(request);
    }
}

void UIService::Close(Type type, const UIDataBase& request)
{
    auto* layer = GetUILayer(type);
    if (!layer)
        return;
    layer->Close(request);
    OnCloseUIEvent(type, request);
    // Closing may have opened the next request in line, and then the layer isn't empty.
    if (layer->GetVisibleViews().isEmpty())
        OnAllUIClosed(type);
}

void UIService::HideAllUI()
{
    if (auto* popups = GetUILayer(AUILayer::Popup)) {
        popups->Clear();
        OnAllUIClosed(AUILayer::Popup);
    }
}

}
