#include "sdk/core/run/Promise.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct PromiseTest : GameTest {
    QStringList heard;
    FailCallback fail = [this](const Error& error) { heard << "fault " + error.Message(); };
    std::function<void(int)> hear = [this](int value) { heard << QString::number(value); };
    std::function<void(const QList<int>&)> hearAll = [this](const QList<int>& values) {
        for (int value : values)
            hear(value);
    };
};

TEST_F(PromiseTest, SettlesOnce)
{
    const Promise<int> good, bad;
    good.Then(hear, fail).Then([this] { heard << "done"; });
    bad.Then(hear, fail);
    good.Resolve(3);
    good.Resolve(4);
    good.Reject(Error("late"));
    bad.Reject(Error("lost"));
    bad.Resolve(5);
    EXPECT_EQ(heard.join(", "), "3, done, fault lost");
    EXPECT_EQ(good.State(), Statuses::Resolved);
    EXPECT_EQ(good.Result(), 3);

    good.Then(hear, fail);
    bad.Then(hear, fail);
    bad.Then(nullptr, fail);
    EXPECT_EQ(heard.join(", "), "3, done, fault lost, 3, fault lost, fault lost");
}

TEST_F(PromiseTest, ACallbackThatThrowsEndsTheTelling)
{
    const Promise<> promise;
    promise.Then([] { throw Error("broken"); }).Then([this] { heard << "behind it"; });
    EXPECT_THROW(promise.Resolve(), Error);
    EXPECT_EQ(heard, QStringList());
    EXPECT_EQ(promise.State(), Statuses::Resolved);
}

TEST_F(PromiseTest, ACallbackMayDropThePromise)
{
    auto promise = std::make_unique<Promise<QString>>();
    promise->Then([&](const QString& value) {
        promise.reset();
        heard << value;
    });
    promise->Resolve("still here");
    EXPECT_EQ(heard.join(""), "still here");
}

TEST_F(PromiseTest, AFaultTravelsDownAChain)
{
    const Promise<> first;
    const Promise<int> second;
    first.Then([=] { return second; }, fail).Then([] { return Promise<>::Resolved(); }, fail).Then(nullptr, fail);
    first.Resolve();
    EXPECT_EQ(heard, QStringList());
    second.Reject(Error("no"));
    EXPECT_EQ(heard.join(", "), "fault no, fault no");

    heard.clear();
    const Promise<int> value;
    value.Then([](int n) { return Promise<int>::Resolved(n + 1); }).Then(hear, fail);
    value.Resolve(1);
    value.Then(std::function<Promise<>()>()).Then(nullptr, fail);
    EXPECT_EQ(heard.join(", "), "2, fault Invalid Next Promise");
}

TEST_F(PromiseTest, AllComeInTheOrderOfTheirArrival)
{
    const Promise<int> a, b, c;
    Promise<int>::All({ a, b, c }).Then(hearAll, fail);
    c.Resolve(3);
    a.Resolve(1);
    EXPECT_EQ(heard, QStringList());
    b.Resolve(2);
    EXPECT_EQ(heard.join(" "), "3 1 2");

    EXPECT_EQ(Promise<>::All({}).State(), Statuses::Resolved);
    const Promise<> good, bad;
    Promise<>::All({ good, bad }).Then([this] { heard << "all"; }, fail);
    bad.Reject(Error("no"));
    good.Resolve();
    EXPECT_EQ(heard.join(" "), "3 1 2 fault no");
}

TEST_F(PromiseTest, StepsRunOneAfterTheOtherUpToTheFirstFault)
{
    const Promise<int> first, second;
    const auto step = [this](const QString& name, Promise<int> promise) {
        return [=, this] {
            heard << name;
            return promise;
        };
    };
    Promise<int>::Sequence({ step("a", first), step("b", second) }).Then(hearAll, fail);
    EXPECT_EQ(heard.join(" "), "a");
    first.Resolve(1);
    second.Resolve(2);
    EXPECT_EQ(heard.join(" "), "a b 1 2");

    heard.clear();
    Promise<int>::Sequence({ step("a", first), step("b", Promise<int>::Rejected(Error("no"))), step("c", second) })
        .Then(hearAll, fail);
    Promise<int>::Sequence({ step("a", first), nullptr, step("c", second) }).Then(hearAll, fail);
    EXPECT_EQ(heard.join(" "), "a b fault no a fault Invalid Function");

    heard.clear();
    const auto plain = [this] {
        heard << "step";
        return Promise<>::Resolved();
    };
    Promise<>::Sequence({ plain, nullptr, plain }).Then([this] { heard << "end"; });
    EXPECT_EQ(heard.join(" "), "step step end");
}

TEST_F(PromiseTest, ASequenceWaitsForOne)
{
    const Promise<int> good, bad;
    loop().startSteps(nullptr, [=, this]() -> Steps {
        co_await Settled(good);
        hear(good.Result());
        co_await Settled(good);
        heard << "at once";
        try {
            co_await Settled(bad);
        } catch (const Error& error) {
            fail(error);
        }
    });
    run(0.1);
    EXPECT_EQ(heard, QStringList());
    good.Resolve(7);
    run(0.02);
    EXPECT_EQ(heard.join(" "), "7 at once");
    bad.Reject(Error("no"));
    run(0.1);
    EXPECT_EQ(heard.join(" "), "7 at once fault no");
}
