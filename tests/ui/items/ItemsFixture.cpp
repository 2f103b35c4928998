#include "ui/items/ItemsFixture.h"

ItemsFixture::ItemsFixture() = default;
ItemsFixture::~ItemsFixture() = default;

void ItemsFixture::SetUp() {
    ConnectedTest::SetUp();
    Templates::ReadFolder("content/layout");
    for (const auto& file : std::filesystem::directory_iterator("content/tables"))
        if (file.path().extension() == ".txt")
            TableResource::Read(file.path().stem().string(), *Files::Read(file.path().string()));
    PackWriter anySprite; // drawn for its name
    anySprite.Add("*", Sprite::PackType, Sprite{}.ToPack());
    auto atlas = std::make_shared<SpriteAtlas>("any", ContentPack::OpenBytes(anySprite.Bytes()));
    DataHolder& data = DataHolder::Instance();
    data.BundleUIAtlas = data.BundleIconAtlas = data.BundleSkill = atlas;

    SceneObject::Destroy(Ref<SceneObject>(&UIManager::instance->Object()));
    App::RunFrame(0);
    UIManager::instance = nullptr;
    canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Game().gameOption = std::make_shared<GameOption>();
    if (!Game()._PlayData) Game()._PlayData = std::make_shared<PlayData>();
    Game().UIManager_ = manager = Templates::Make<UIManager>("UIManager", canvas);
    me->level = 5;
    me->job = PCJob::SwordsMan;
}

void ItemsFixture::TearDown() {
    DataHolder& data = DataHolder::Instance();
    data.BundleUIAtlas = data.BundleIconAtlas = data.BundleSkill = nullptr;
    ConnectedTest::TearDown();
}
