/*
 * Checks three helpers: a pool of scene objects, a dictionary with two keys and a runner of timed
 * coroutines. The pooled component counts its own callbacks, so the first test can tell a new
 * object from a reused one. The second test drives the runner by hand: game time moves first, then
 * the runner is updated, and the letters gathered in one string show which routine ran and when.
 */
#include "EngineTest.h"
#include "ui/framework/MultiKeyDictionary.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"
#include "ui/framework/ZeroCoroutineManager.h"

namespace {
class PooledMark : public Component, public PoolAlbe {
public:
    int Inits = 0, Outs = 0, Backs = 0;
    Ref<Component> Instantiate() override { return SceneObject::Create("Mark")->AddComponent<PooledMark>(); }
    void Init() override { ++Inits; }
    void OnOutPooled() override { ++Outs; }
    void OnPooled() override { ++Backs; }
};
class ContainersTest : public EngineTest {};
} // namespace

TEST_F(ContainersTest, PoolsReuseAndPassOverDestroyedObjects) {
    ObjectPool_PoolAlbe<PooledMark> pool(SceneObject::Create("Template")->AddComponent<PooledMark>());
    Ref<PooledMark> mark = pool.GetItem();
    // A new item has been initialised and handed out once, and has not been put back yet.
    EXPECT_EQ(std::tuple(mark->Inits, mark->Outs, mark->Backs), std::tuple(1, 1, 0));
    pool.PoolItem(mark);
    EXPECT_EQ(pool.GetItem(), mark);
    pool.PoolItem(mark);
    // The pool still holds the mark when it is destroyed. GetItem has to pass over the dead
    // reference and give out a live object.
    SceneObject::Destroy(Ref<SceneObject>(&mark->Object()));
    App::RunFrames(1);
    EXPECT_TRUE(pool.GetItem());

    MultiKeyDictionary<int, std::string, int> grid;
    EXPECT_FALSE(grid.ContainsKey(1, "a"));
    grid[1].Add("a", 5);
    EXPECT_TRUE(grid.ContainsKey(1, "a"));
    EXPECT_EQ(grid.Count(), 1);
}

TEST_F(ContainersTest, TimedRoutinesWaitByGameTimeAndStopEachOther) {
    ZeroCoroutineManager runner;
    std::string steps;
    struct Flow {
        static TimedRoutine Say(std::string& out, char letter) {
            for (int i = 0; i < 3; ++i) {
                out += letter;
                co_yield ZeroCoroutineManager::WaitForSeconds(1);
            }
        }
        static TimedRoutine Fail() {
            co_yield 0;
            throw std::runtime_error("broken");
        }
        static TimedRoutine StopItself(ZeroCoroutineManager& runner, uint64_t& own, std::string& out) {
            // The first step runs inside StartCoroutine, before its result is stored in own.
            // Without this yield, own would be read too early.
            co_yield 0;
            runner.StopThisCoroutine(own);
            out += "!"; // the step under way runs on
            co_yield 0;
            out += "?";
        }
    };
    uint64_t a = runner.StartCoroutine(Flow::Say(steps, 'a'));
    runner.StartCoroutine(Flow::Say(steps, 'b'));
    runner.StartCoroutine(Flow::Fail());
    uint64_t own = runner.StartCoroutine(Flow::StopItself(runner, own, steps));
    EXPECT_EQ(steps, "ab");
    auto pass = [&](double seconds) {
        App::RunFrame(seconds);
        runner.Update();
    };
    pass(0.5);
    pass(0.1);
    EXPECT_EQ(steps, "ab!");
    EXPECT_TRUE(HasLogged("broken"));
    // Game time is now 0.5 + 0.1 + 0.5 = 1.1 seconds, so both waits of one second are over.
    pass(0.5);
    EXPECT_EQ(steps, "ab!ab");
    runner.StopThisCoroutine(a);
    // Stopping a routine that has already been stopped must do no harm to the others.
    runner.StopThisCoroutine(a);
    pass(1.1);
    EXPECT_EQ(steps, "ab!abb");
    pass(1.1);
    EXPECT_EQ(runner.CountRunning(), 0);
}
