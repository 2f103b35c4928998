// Particles end in their time, even when nothing draws them.
#include "engine/world/ParticleSystem.h"
#include "EngineTest.h"

using ParticleSystemTest = EngineTest;

TEST_F(ParticleSystemTest, IsAliveUntilItsLastParticleDies) {
    const Ref<SceneObject> object = SceneObject::Create("one");
    auto system = object->AddComponent<ParticleSystem>();
    // A child of the first system: stopping the parent stops it as well.
    auto below = SceneObject::Create("below", object)->AddComponent<ParticleSystem>();
    system->Loops = below->Loops = true;
    // Longer than the parent's particles live, so that the two die out one after the other.
    below->Lifetime = 3;
    Pass(10);
    EXPECT_TRUE(system->IsPlaying());
    EXPECT_FLOAT_EQ(system->Seen().Sparks, 10) << "as many as come within the life of one";
    system->Stop();
    EXPECT_FALSE(below->IsPlaying());
    // After 2 s the parent's own particles are gone, but the child's live for 3 s. IsAlive(false)
    // looks at the system alone, IsAlive() at its children too.
    Pass(2);
    EXPECT_FALSE(system->IsAlive(false));
    EXPECT_TRUE(system->IsAlive());
    Pass(1.1);
    EXPECT_FALSE(system->IsAlive());
}

TEST_F(ParticleSystemTest, EndsByItselfIfItDoesNotLoop) {
    auto system = SceneObject::Create("one")->AddComponent<ParticleSystem>();
    system->Loops = false;
    system->Play();
    Pass(0.9);
    EXPECT_TRUE(system->IsPlaying());
    // After 2.1 s in all, the last particle has died as well.
    Pass(1.2);
    EXPECT_FALSE(system->IsPlaying() || system->IsAlive(false));
}
