// Frames, and the phone's pause and resume, for code that is no object of the scene. Sequences: see SystemMonoEvent.
#pragma once
#include "engine/run/AppPause.h"
#include "sdk/core/run/Singleton.h"

namespace Quelto {

class SceneAttachment : public Singleton<SceneAttachment> {
    Q_OBJECT
public:
    // A method that listens already isn't added again.
    template <class T, class C> static void AddUpdateListener(T* host, void (C::*updateAction)())
    {
        add(GetInstance()->m_updated, host, updateAction);
    }
    template <class T, class C> static void RemoveUpdateListener(T* host, void (C::*updateAction)())
    {
        GetInstance()->m_updated.forget(host, updateAction);
    }
    template <class T, class C> static void AddPauseListener(T* host, void (C::*pauseAction)(bool isPaused))
    {
        add(appPause().changed, host, pauseAction);
    }
    template <class T, class C> static void RemovePauseListener(T* host, void (C::*pauseAction)(bool isPaused))
    {
        appPause().changed.forget(host, pauseAction);
    }

    void onTick(double) override { m_updated(); }

private:
    template <class Told, class T, class Method> static void add(Told& signal, T* host, Method method)
    {
        if (!signal.hasListener(host, method))
            signal.listen(host, method);
    }

    Signal<> m_updated;
};

}
