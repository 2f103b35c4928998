#include "ui/items/ItemsFixture.h"

#include "engine/DateTime.h"
#include "protocol/Limits.h"

ItemsFixture::ItemsFixture() = default;
ItemsFixture::~ItemsFixture() = default;

void ItemsFixture::SetUp() {
    WindowFixture::SetUp();
    ReadAllTables();
    PackWriter anySprite; // any name gives a picture
    anySprite.Add("*", Sprite::PackType, Sprite{}.ToPack());
    auto atlas = std::make_shared<SpriteAtlas>("any", ContentPack::OpenBytes(anySprite.Bytes()));
    DataHolder& data = DataHolder::Instance();
    data.BundleUIAtlas = data.BundleIconAtlas = data.BundleSkill = atlas;
    if (!Game()._PlayData) Game()._PlayData = std::make_shared<PlayData>();
    me->level = 5;
    me->_Job = JOB_TYPE::SWORDMAN;
}

void ItemsFixture::TearDown() {
    DataHolder& data = DataHolder::Instance();
    data.BundleUIAtlas = data.BundleIconAtlas = data.BundleSkill = nullptr;
    WindowFixture::TearDown();
}

void ItemsFixture::SetTimeInKorea(const DateTime& time) {
    constexpr uint32_t Offset = Limits::KoreaAhead * 3600;
    // Korean time is first turned back into UTC. The seconds the clock has already run are taken
    // off too, as this value is a start to which they are added.
    Game().realTimeSinceGameStart = GameMain::GetTimestamp(time) - Offset - static_cast<uint32_t>(Clock::RealTime());
}
