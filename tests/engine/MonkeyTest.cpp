// A monkey plays with the engine: from within every kind of callback it adds, moves, hides and destroys items, begins
// and ends tweens and sequences, and throws. The number in a failed test's name is its seed.
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "engine/wiring/Guard.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"

struct Monkey : GameTest, testing::WithParamInterface<int> {
    // Seeding first makes a failure repeatable: the same number draws the same deeds in the same
    // order.
    Monkey() { chance().seed(GetParam()); }
    ~Monkey() override
    {
        Probe::reaction = {};
        Probe::heard.clear();
    }

    struct Life {
        QPointer<Probe> probe;
        bool isEnabled = false, isDestroyed = false;
    };
    std::vector<Life> lives; // a probe's name is its place here
    std::vector<RunPtr> runs;
    std::shared_ptr<int> living = std::make_shared<int>(); // held by each callback that is kept
    int acts = 0;
    bool isTired = false;

    Probe* any() // any probe that lives
    {
        std::vector<Probe*> all;
        // A freed probe reads null, a detached one has no window, and a destroyed one is no longer
        // to be played with, although it stays in memory to the end of the frame.
        for (const auto& life : lives)
            if (life.probe && life.probe->window() && !life.isDestroyed)
                all.push_back(life.probe);
        return all.empty() ? nullptr : all[chance().below(int(all.size()))];
    }
    QQuickItem* anyParent(const QQuickItem* item = nullptr)
    {
        auto* parent = any();
        // The item itself or something inside it would close a ring of parents, so the canvas is
        // taken then, as it is when nothing lives.
        return parent && parent != item && !(item && item->isAncestorOf(parent)) ? parent : stage().canvas;
    }
    void add()
    {
        auto* probe = new Probe(anyParent());
        probe->setObjectName(QString::number(lives.size()));
        // The entry must be there before hooks can run, because check() uses the name as an index:
        // the first probe is "0" and finds lives[0].
        lives.push_back({ probe });
        probe->componentComplete();
    }
    RunPtr anyRun() { return runs[chance().below(int(runs.size()))]; }
    Steps story()
    {
        const auto held = living;
        // A draw of 2 gives three rounds, and a draw of 0 still gives one.
        for (int i = chance().below(5); i >= 0; --i) {
            co_await WaitSeconds { chance().between(0, .1) };
            act();
        }
        if (chance().below(2))
            co_await story();
        else if (!runs.empty())
            co_await anyRun();
    }
    void act()
    {
        auto* item = any();
        if (!item || isTired)
            return;
        ++acts;
        const auto later = [this, held = living] { act(); };
        // The deeds run at once and may capture by reference; what they leave for later holds its
        // own share of living. add() stands twice to be drawn twice as often.
        const std::function<void()> deeds[] {
            [&] { add(); },
            [&] { add(); },
            [&] { destroyItem(item); },
            [&] { item->setVisible(chance().below(3)); },
            [&] { reparentInPlace(item, anyParent(item)); },
            [&] {
                const auto play = tw::play(tw::x(item, 9, .1), any(), 1 + chance().below(9));
                play->completed = play->killed = later;
            },
            [&] { tw::kill(item, true); },
            [&] { tw::killId(1 + chance().below(9)); },
            [&] { runs.push_back(loop().startSteps(item, [this, held = living] { return story(); })); },
            [&] { runs.empty() ? void() : anyRun()->stop(); },
            [&] { loop().after(.1, item, later); },
            [&] { loop().atEndOfFrame(later); },
            [&] { throw std::runtime_error("monkey"); },
        };
        deeds[chance().below(std::size(deeds))]();
    }
    void check(Probe& probe, const QString& hook)
    {
        auto& life = lives[probe.objectName().toInt()];
        EXPECT_FALSE(life.isDestroyed) << hook.toStdString();
        if (hook == "onEnabled" || hook == "onDisabled") {
            // exchange yields the old state and stores the new one, which gtest then reads through
            // a reference: onEnabled twice in a row compares true with true and fails.
            EXPECT_NE(std::exchange(life.isEnabled, hook == "onEnabled"), life.isEnabled) << hook.toStdString();
        } else if (hook == "onDestroyed")
            life.isDestroyed = true;
        else if (hook != "onCreated") {
            EXPECT_TRUE(life.isEnabled && probe.isVisible()) << hook.toStdString();
        }
    }
};

TEST_P(Monkey, BreaksNothing)
{
    Probe::reaction = [this](Probe& probe, const QString& hook) {
        // The check comes first, as act() may throw and leave the reaction.
        check(probe, hook);
        if (chance().below(4) == 0)
            act();
    };
    for (int frame = 0; frame < 100; ++frame) {
        add();
        for (int i = 0; i < 5; ++i)
            guard("hand", [this] { act(); });
        loop().tick(.02);
    }
    // The loop above accounts for at most 100 * 5 = 500 acts, so more than that means hooks and
    // callbacks acted too.
    EXPECT_GT(acts, 500);

    isTired = true;
    for (auto* item : stage().canvas->childItems())
        destroyItem(item);
    // With act() disarmed nothing new is added: clear() drops what still waits, and the tick frees
    // the destroyed items, whose QPointers then read null.
    loop().clear();
    loop().tick(.02);
    for (const auto& life : lives)
        EXPECT_FALSE(life.probe) << "never freed";
    // These handles may keep sequences, and with them shares of living, so they go before the
    // count, which leaves the member as the one holder.
    runs.clear();
    EXPECT_EQ(living.use_count(), 1) << "callbacks of what has ended";
    for (const auto& line : logged)
        EXPECT_TRUE(line.endsWith(": monkey")) << line.toStdString();
}

INSTANTIATE_TEST_SUITE_P(Seed, Monkey, testing::Range(0, 12));
