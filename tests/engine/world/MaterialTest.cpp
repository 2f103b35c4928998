// Materials that several renderers share.
#include "engine/world/Material.h"
#include "EngineTest.h"
#include "engine/world/Renderer.h"

using MaterialTest = EngineTest;

TEST_F(MaterialTest, IsSharedUntilARendererChangesIt) {
    const Ref<SceneObject> object = SceneObject::Create("one");
    auto shared = Material::Create("Skin", "Body");
    shared->SetFloat("_Opacity", 1);
    auto first = object->AddComponent<MeshRenderer>(), second = object->AddComponent<MeshRenderer>();
    // The empty second slot must survive the copying done by Materials.
    first->SharedMaterials = {shared, nullptr};
    second->SharedMaterials = {shared};
    // Materials puts a copy in the place of the shared material and returns it from then on. The
    // pointer is weak, so the test itself doesn't keep the copy alive.
    const std::weak_ptr<Material> own = first->Materials()[0];
    first->Materials()[0]->SetFloat("_Opacity", 0.5f);
    first->Materials()[0]->SetColor("_Glow", Color::Red);
    EXPECT_EQ(first->SharedMaterials[0], own.lock()) << "it is only copied once";
    EXPECT_EQ(first->SharedMaterials[0]->Name, "Skin(Clone)");
    EXPECT_EQ(second->SharedMaterials[0]->GetFloat("_Opacity"), 1);
    EXPECT_FALSE(shared->Has("_Glow"));
    // This takes the first copy out of the list, its last owner, so it must be gone afterwards.
    first->SharedMaterials[0] = shared;
    first->Materials();
    EXPECT_NE(first->SharedMaterials[0], shared) << "a material that is put back is copied anew";
    EXPECT_TRUE(own.expired());
    const std::weak_ptr<Material> anew = first->SharedMaterials[0];
    SceneObject::Destroy(object);
    // A frame without length lets the destruction take effect while no time passes.
    App::RunFrame(0);
    EXPECT_TRUE(anew.expired());
}
