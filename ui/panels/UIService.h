// The SDK's own way to show views. No feature uses it: the game shows its panels by UISystem.
// Of each layer only what is not covered is to be seen.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "ui/panels/AUILayer.h"

namespace Quelto::UI2 {

class UIService {
public:
    using Type = AUILayer::UILayerType;
    static UIService& Instance();

    Signal<Type, const UIDataBase&> OnOpenUIEvent, OnCloseUIEvent;
    Signal<Type> OnAllUIClosed;
    Signal<Type, AUIView*> OnShowUIEvent, OnHideUIEvent, OnVisibleUIEvent;

    void Initialize(); // makes the layers
    void Register(AUILayer* layer) { m_layers[layer->type] = layer; }
    AUILayer* GetUILayer(Type type) const { return m_layers.value(type); }

    void Open(Type type, const UIDataBase& request);
    void Close(Type type, const UIDataBase& request);
    void HideAllUI(); // closes all popups

private:
    QHash<Type, QPointer<AUILayer>> m_layers;
};

}
