// The pool that keeps objects until they are used again.
#include "EngineTest.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

namespace {
// Counts the calls that the pool makes, so that the test can tell a new object from a reused one.
class PooledMark : public Component, public PoolAlbe {
public:
    int Inits = 0, Outs = 0, Backs = 0;
    Ref<Component> Instantiate() override { return SceneObject::Create("Mark")->AddComponent<PooledMark>(); }
    void Init() override { ++Inits; }
    void OnOutPooled() override { ++Outs; }
    void OnPooled() override { ++Backs; }
};
class ObjectPoolTest : public EngineTest {};
} // namespace

TEST_F(ObjectPoolTest, ReusesObjectsAndPassesOverDestroyedObjects) {
    ObjectPool_PoolAlbe<PooledMark> pool(SceneObject::Create("Template")->AddComponent<PooledMark>());
    Ref<PooledMark> mark = pool.GetItem();
    // A new object is set up once and handed out once, but hasn't been put back yet.
    EXPECT_EQ(std::tuple(mark->Inits, mark->Outs, mark->Backs), std::tuple(1, 1, 0));
    pool.PoolItem(mark);
    EXPECT_EQ(pool.GetItem(), mark);
    pool.PoolItem(mark);
    // The object is destroyed while it lies in the pool. After a frame it's gone, and the pool has
    // to pass over it and give a living one.
    SceneObject::Destroy(Ref<SceneObject>(&mark->Object()));
    App::RunFrames(1);
    EXPECT_TRUE(pool.GetItem());
}
