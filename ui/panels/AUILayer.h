// One layer of UIService, which no feature uses: a stack of open views and a line of requests that wait.
#pragma once
#include "ui/panels/AUIView.h"

namespace Quelto::UI2 {

class AUILayer : public Node {
    Q_OBJECT
    Q_PROPERTY(UILayerType type MEMBER type)
public:
    enum UILayerType { Hud = 1, Popup, Fly, Top }; // back to front
    Q_ENUM(UILayerType)
    UILayerType type = Hud;

    void Open(const UIDataBase& request);
    void Close(const UIDataBase& request);
    void Clear();
    void SetPauseEnterScheduled(bool pause); // while paused, requests only line up
    QList<AUIView*> GetVisibleViews() const; // all open ones, the front one last

    void onCreated() override;
    void onTick(double) override;

private:
    AUIView* GetView(const UIDataBase& request);
    void OpenView(const UIDataBase& request);
    void CloseView(AUIView* view);
    void OpenScheduled();
    void RefreshVisible();

    bool m_isPaused = false;
    QList<UIDataBase> m_scheduled;
    QList<QPointer<AUIView>> m_open, m_cached, m_closed; // m_closed: destroyed one by one, each in a frame of its own
};

}
