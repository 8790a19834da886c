// A request to show a panel: plain data, so that any floor can ask for a panel that stands above it. A feature that has
// more to say derives from it:
//
//   struct UIPanelData_Note : UIPanelDataBase {
//       explicit UIPanelData_Note(const QString& text)
//           : UIPanelDataBase("UIPanel_Note", UIShowLayer::Popup), text(text) {}
//       QString text;
//   };
//   UISystem::Instance().ShowUI(UIPanelData_Note("…"));
#pragma once
#include <QString>
#include <functional>
#include <memory>

class UIPanelBase;

enum class UIShowLayer { None, MainMenu, Normal, Popup, TopResouce, TopPopup, Dialog, Loading, Top }; // back to front

// True for the menu and the boards. All other panels open in front of them, and leave them as they are.
constexpr bool IsScreen(UIShowLayer layer) { return layer == UIShowLayer::MainMenu || layer == UIShowLayer::Normal; }

struct UIPanelDataBase {
    using CallBack = std::function<void(UIPanelBase*)>;

    UIPanelDataBase(const QString& prefabName, UIShowLayer layer) : UIPrefabName(prefabName), layer(layer) {}
    virtual ~UIPanelDataBase() = default;

    QString UIPrefabName; // the name of the template, and of the panel's class
    UIShowLayer layer;
    QString DataUniqueID = "default";
    double pause = 0; // seconds without a touch before the panel opens by itself
    CallBack ShowStartCallBack, ShowEndCallBack, HideStartCallBack, HideEndCallBack;

    // While a request is being shown, another one with the same id is dropped.
    QString UIUniqueID() const { return UIPrefabName + "_" + DataUniqueID; }
};
using UIRequest = std::shared_ptr<UIPanelDataBase>;
