#include "app/drive/FrameWatch.h"
#include "app/drive/Hand.h"
#include "app/start/Start.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "ui/panels/UISystem.h"
#include <ctime>

static double now()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return 1000. * double(time.tv_sec) + double(time.tv_nsec) / 1e6;
}

double MillisecondsOf(const std::function<void()>& act)
{
    const double before = now();
    act();
    return now() - before;
}

void FrameWatch::Time(const std::function<void()>& act) { m_spent += MillisecondsOf(act); }

void FrameWatch::Pass(double seconds)
{
    constexpr double frame = 1 / 60.;
    for (int n = std::max(1, qRound(seconds / frame)); n > 0 && !IsBeginningAnew(); --n) {
        const double tick = std::exchange(m_spent, 0) + MillisecondsOf([] { loop().tick(frame); });
        if (!m_over)
            continue;
        const auto before = pixelsMade();
        const double draw = MillisecondsOf(DrawFrame);
        ++m_count;
        bool isNew = false; // a screen that was never there before
        QStringList screens;
        for (int layer = int(UIShowLayer::MainMenu); layer <= int(UIShowLayer::Top); ++layer)
            for (auto* screen : UISystem::Instance().GetUIParent(UIShowLayer(layer))->childItems())
                if (screen->isVisible() && !screen->objectName().isEmpty()) {
                    screens << screen->objectName();
                    isNew |= !m_screens.contains(screen);
                    m_screens << screen;
                }
        if (tick + draw > m_over && !isNew)
            m_late.push_back(Json::Object { { "frame", loop().frame }, { "ms", tick + draw }, { "draw", draw },
                { "pixelsMade", qint64(pixelsMade() - before) }, { "screens", screens.join(' ') },
                { "after", command } });
    }
}

Json FrameWatch::LateOnes(double over)
{
    m_over = over;
    return Json::Object { { "all", std::exchange(m_count, 0) }, { "late", std::exchange(m_late, {}) } };
}
