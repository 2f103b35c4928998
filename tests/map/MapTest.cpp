// Maps: their tiles, scenery, sounds and music, and the effects that lie over the picture.
#include "world/FieldManageTest.h"

#include "TemporaryFolder.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/PackCache.h"
#include "engine/world/Camera.h"
#include "engine/world/Fog.h"
#include "engine/world/Light.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Ripple.h"
#include "engine/world/Tilemap.h"
#include "game/ClientInfo.h"
#include "game/GameOption.h"
#include "game/Settings.h"
#include "game/StartMusic.h"
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapSockets.h"
#include "map/MapSounds.h"
#include "map/ObjectManage.h"
#include "map/ParticlePlayer.h"
#include "map/PostProcessManage.h"
#include "map/Shockwave.h"
#include "map/SoundEffectPool.h"

class MapTest : public FieldManageTest {
protected:
    // Stands there in tiles.
    Ref<PC> Enter(int x, int y) {
        Field().CreateMyCharacter_New(*Record(70));
        const Ref<PC> own = Field().GetMyPC();
        own->Object().SetActive(true);
        own->Init(x, y, 70, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
        return own;
    }
    // Every title there is.
    void HaveMusic() {
        PackWriter writer;
        writer.Add("*", AudioClip::PackType, "{}");
        DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(writer.Bytes());
        Game().gameOption = std::make_shared<GameOption>();
        Game().audioSource = Game().Object().AddComponent<AudioSource>();
    }
    void TearDown() override {
        DataHolder::Instance().AssetBundle_Audio = nullptr;
        FieldManageTest::TearDown();
    }
};

TEST_F(MapTest, TilesMeanWhatTheirTextSays) {
    const Ref<MapObject> map = MapObject::Make(9, R"(bounds 0 0 4 3
tile # Block, Stone Pine
tile = , Earth
tile f Fishing, Water
rows
#=f.
=..#
....
)",
                                               nullptr);
    ASSERT_TRUE(map);
    struct Case {
        Int3 Tile;
        bool IsOpen;
        const char* Look; // none: chosen by what the tile means
    };
    for (const Case& each : std::vector<Case>{{{0, 2, 0}, false, "Stone Pine"},
                                              {{1, 2, 0}, true, "Earth"},
                                              {{2, 2, 0}, true, "Water"},
                                              {{3, 1, 0}, false, "Stone Pine"},
                                              {{3, 2, 0}, true, "Grass"},
                                              {{4, 0, 0}, false, nullptr},
                                              {{0, 3, 0}, false, nullptr},
                                              {{-1, 0, 0}, false, nullptr}}) {
        EXPECT_EQ(map->CheckTileAccessible(each.Tile), each.IsOpen) << each.Tile.X << ", " << each.Tile.Y;
        const Tile* look = map->LookAt(each.Tile.X, each.Tile.Y);
        EXPECT_STREQ(look ? look->Name.c_str() : nullptr, each.Look) << each.Tile.X << ", " << each.Tile.Y;
    }
    EXPECT_FALSE(MapObject::Make(9, "no map", nullptr));
}

TEST_F(MapTest, DescriptionsTellRulesAndPlaces) {
    const std::string text = Files::Read("content/packs/map_info/MapInfo_0101.mapinfo").value();
    const std::shared_ptr<MapInfo> map = MapInfo::FromPack({"MapInfo_0101", "mapinfo", text});
    ASSERT_TRUE(map);
    EXPECT_EQ(map->InnerMapInfo_.Count(), 16);
    EXPECT_TRUE(map->InnerMapInfo_[4].bVillage);
    EXPECT_EQ(map->InnerMapInfo_[0].PVP, enum_PVP::NormalGround);
    EXPECT_EQ(map->InnerMapInfo_[9].i_Group, -1);
    EXPECT_EQ(map->GetMapImage(true, -1), "");
    EXPECT_FALSE(HasLogged("GetMapImage"));
    EXPECT_EQ(map->GetMapImage(false, 5), "");
    EXPECT_TRUE(HasLogged("GetMapImage Error - GroupNum : 5"));
    EXPECT_EQ(MapInfo::FromPack({"MapInfo_0101", "mapinfo", "no description"}), nullptr);
}

TEST_F(MapTest, SceneryIsThereOnlyNearThePlayer) {
    const Ref<PC> own = Enter(100, 100);
    Game()._ObjectManage = std::make_shared<ObjectManage>();
    const Vector3 here = own->Object().Position();
    // What is seen further has the same distance added, both squared.
    auto place = [&](float away, float size) {
        const Ref<SceneObject> spot = SceneObject::Create("Spot");
        spot->SetActive(false);
        spot->SetPosition(here + Vector3(away, 0, 0));
        auto socket = spot->AddComponent<MapObjectSocket>();
        socket->_Size = size * size; // as it makes it of what its template says
        socket->_Contents = SceneObject::Create("Contents", spot);
        socket->_Contents->SetActive(false);
        spot->SetActive(true);
        return socket->_Contents;
    };
    const Ref<SceneObject> near = place(27, 0), far = place(29, 0), large = place(28.05f, 2);
    EXPECT_TRUE(near->ActiveSelf());
    EXPECT_FALSE(far->ActiveSelf());
    EXPECT_TRUE(large->ActiveSelf());
    own->Object().SetPosition(here + Vector3(57, 0, 0));
    Game()._ObjectManage->CheckUpdate();
    EXPECT_FALSE(near->ActiveSelf());
    EXPECT_TRUE(far->ActiveSelf());

    // Of the lamps the nearest five are lit.
    std::vector<Ref<Light>> lamps;
    for (int i = 0; i < 7; ++i) {
        const Ref<SceneObject> post = SceneObject::Create("Lamp");
        post->SetActive(false);
        post->SetPosition(own->Object().Position() + Vector3(static_cast<float>(7 - i), 0, 0));
        lamps.push_back(post->AddComponent<Light>());
        post->AddComponent<LightSocket>()->_Light = lamps.back();
        post->SetActive(true);
    }
    auto lit = [&] {
        std::string all;
        for (const Ref<Light>& lamp : lamps) all += lamp->IsEnabled() ? '*' : '.';
        return all;
    };
    EXPECT_EQ(lit(), "..*****");
    SceneObject::Destroy(&lamps.back()->Object());
    App::RunFrame(0);
    Game()._ObjectManage->CheckUpdate();
    lamps.pop_back();
    EXPECT_EQ(lit(), ".*****");
}

TEST_F(MapTest, EachSoundThatWaitsKeepsItsOwnVolume) {
    HaveMusic();
    constexpr int Effects = 1, Alarms = 2, OfOthers = 3;
    Game().fSettingsVolume[Effects] = Game().fSettingsVolume[OfOthers] = 0.5f;
    Game().fSettingsVolume[Alarms] = 1;
    std::vector<float> heard;
    const int token = Audio::Played.Add([&](const AudioClip&, float volume) { heard.push_back(volume); });
    Game().SoundEffect("alarm", {}, LoudAs::Alarms, SoundFrom::Field, 0.1f);
    Game().SoundEffect("blow", {}, LoudAs::OtherPlayers, SoundFrom::Field, 0.2f);
    Pass(0.5);
    Audio::Played.Remove(token);
    EXPECT_EQ(heard, (std::vector<float>{1, 0.25f}));
}

TEST_F(MapTest, AsManySoundsAtOnceAsThereArePlayers) {
    const Ref<SoundEffectPool> pool = SceneObject::Create("Sounds")->AddComponent<SoundEffectPool>();
    int heard = 0;
    const int token = Audio::Played.Add([&](const AudioClip&, float volume) { heard += volume > 0; });
    auto clip = std::make_shared<AudioClip>();
    clip->Length = 0.5f;
    for (int i = 0; i < 13; ++i) pool->PlaySoundClip(clip, {}, 1);
    EXPECT_EQ(heard, 12);
    Pass(0.6);
    for (int i = 0; i < 3; ++i) pool->PlaySoundClip(clip, {}, 1);
    EXPECT_EQ(heard, 15);
    Audio::Played.Remove(token);
}

namespace {
// A map of 40 tiles a side with something of everything, and the player on it.
class PlaceTest : public MapTest {
protected:
    void SetUp() override {
        MapTest::SetUp();
        HaveMusic();
        own = Enter(10, 10);
        const Ref<Camera> camera = CreateFieldCamera();
        Camera::SetMain(camera);
        camera->Subject = &own->Object();
        std::string text = "bounds 0 0 40 40\nrows\n" + std::string(40, '\n');
        text += "fog #102030 30 60\nsound Amb_Brook 10 10 6\nmusic BGM_Forge 20 20 4 4\nmusic BGM_Camp 24 20 4 4\n";
        text += "roof Roof 10 30 3 3\nthing Smoke 12 12\nlight #ffcc80 12 12 4\nsmell Fish 3 3\n";
        map = MapObject::Make(9, text, nullptr);
        ASSERT_TRUE(map);
    }
    void Stand(float x, float y) {
        own->Object().SetPosition(Vector3(x + 0.5f, 0, y + 0.5f) * 1.5f);
        Pass(0.1);
    }

    Ref<PC> own;
    Ref<MapObject> map;
};
} // namespace

TEST_F(PlaceTest, HasAirThingsAndLight) {
    EXPECT_TRUE(HasLogged("smell Fish"));
    const Ref<Fog> fog = map->GetComponent<Fog>();
    ASSERT_TRUE(fog);
    EXPECT_EQ(fog->Tint, Color::Bytes(0x10, 0x20, 0x30));
    EXPECT_EQ(fog->Start, 30);
    EXPECT_EQ(fog->End, 60);
    EXPECT_EQ(map->Object().GetComponentInChildren<PoolingMapObjectSocket>(true)->_PrefabName, "Smoke");
    const Ref<Light> lamp = map->Object().GetComponentInChildren<LightSocket>(true)->_Light;
    EXPECT_EQ(lamp->Tint, Color::Bytes(0xFF, 0xCC, 0x80));
    EXPECT_EQ(lamp->Range, 6);
}

// The brook is lost six tiles away, and follows the volume of the music.
TEST_F(PlaceTest, SoundsFadeWithTheWay) {
    GameMain& game = Game();
    ASSERT_EQ(game._ObjectSoundList.Count(), 1);
    const AudioSource& brook = *game._ObjectSoundList[0]->_AudioSource;
    const auto loudness = [&](float x) {
        Stand(x, 10);
        return brook.Loudness();
    };
    EXPECT_TRUE(brook.IsPlaying());
    EXPECT_NEAR(loudness(10), 1, 0.01f);
    EXPECT_NEAR(loudness(13), 0.25f, 0.01f);
    EXPECT_EQ(loudness(17), 0);
    game.uSettings = List<uint32_t>::Sized(8);
    Settings::Sound_Bgm.Write(true);
    Settings::Sound_BgmVolum.Write(40);
    game.SetVolume();
    EXPECT_NEAR(loudness(10), 0.4f, 0.01f);
    SceneObject::Destroy(&map->Object());
    App::RunFrame(0);
    EXPECT_TRUE(game._ObjectSoundList.Empty());
}

TEST_F(PlaceTest, AreasHaveTheirMusic) {
    const AudioSource& player = *Game().audioSource;
    const auto music = [&] { return player.Clip ? player.Clip->Name : ""; };
    Stand(20, 20);
    EXPECT_EQ(music(), "BGM_Forge");
    Stand(22, 20); // where both areas meet
    EXPECT_EQ(music(), "BGM_Camp");
    Stand(24, 20);
    EXPECT_EQ(music(), "BGM_Camp");
    EXPECT_EQ(SoundTrigger::MusicHere(), "BGM_Camp");
    map->Object().SetActive(false); // a warp on the same map, to far away
    own->Object().SetPosition(Vector3(30.5f, 0, 20.5f) * 1.5f);
    map->Object().SetActive(true);
    Pass(0.1);
    EXPECT_EQ(SoundTrigger::MusicHere(), "");
    EXPECT_FALSE(player.IsPlaying());
}

TEST_F(PlaceTest, ARoofOpensOverWhoIsUnderIt) {
    const Ref<InnerFloorObj> room = map->Object().GetComponentInChildren<InnerFloorObj>(true);
    ASSERT_TRUE(room && room->RoofObj);
    EXPECT_TRUE(room->RoofObj->ActiveSelf());
    Stand(11, 30);
    EXPECT_FALSE(room->RoofObj->ActiveSelf());
    Stand(13, 30);
    EXPECT_TRUE(room->RoofObj->ActiveSelf());
}

TEST_F(MapTest, TheStartIsAsLoudAsThePlayerHasTheGame) {
    Game().uSettings = List<uint32_t>::Sized(8);
    Settings::Sound_BgmVolum.Write(80);
    for (const bool isOn : {false, true}) {
        Settings::Sound_Bgm.Write(isOn);
        Game().SetVolume();
        StartMusic::SetAudioVolume();
        EXPECT_NEAR(StartMusic::fLoadingVolume, isOn ? 0.8f : 0, 0.01f);
    }
}

// What is asked for last is heard in the end, whatever was fading then.
TEST_F(MapTest, MusicFadesIntoWhatWasAskedForLast) {
    GameMain& game = Game();
    HaveMusic();
    game.audioSource->Loop = true;
    game.uSettings = List<uint32_t>::Sized(8);
    Settings::Sound_Bgm.Write(true);
    const auto setVolume = [&](uint32_t percent) {
        Settings::Sound_BgmVolum.Write(percent);
        game.SetVolume();
    };
    setVolume(80);
    game.BGMProcess("Town", true);
    const auto play = [&](const char* first, const char* then) {
        game.BGMProcess(first, false);
        Pass(0.5);
        game.BGMProcess(then, false);
        Pass(4);
        return game.audioSource->IsPlaying() ? game.audioSource->Clip->Name : "";
    };
    EXPECT_EQ(play("Fight", "Town"), "Town");
    EXPECT_NEAR(game.audioSource->Volume, 0.4f, 0.01f);
    EXPECT_EQ(play("Fight", "Death"), "Death");
    EXPECT_EQ(play("Fight", ""), "");

    // The volume is changed while the music rises.
    game.BGMProcess("Town", false);
    Pass(1);
    setVolume(20);
    Pass(3);
    EXPECT_NEAR(game.audioSource->Volume, 0.1f, 0.01f);
}

// Music that the sound pack lacks has a pack of its own, and is heard when it has come, if it is still wanted.
TEST_F(MapTest, MissingMusicIsFetched) {
    GameMain& game = Game();
    HaveMusic();
    PackWriter known;
    known.Add("Town", AudioClip::PackType, "{}");
    DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(known.Bytes());
    Client().EditorDataType = enum_EditorDataType::웹다운로드_번들;
    Client().strBundleURL = "http://packs.example";
    TemporaryFolder folder;
    PackCache::SetFolder(folder.Path());
    int asked = 0;
    Http::StandIn = [&](const HttpCall& call) -> std::optional<HttpAnswer> {
        ++asked;
        const std::string name = call.Address.substr(call.Address.rfind('/') + 1);
        PackWriter pack;
        pack.Add(name, AudioClip::PackType, AudioClip{name, 20}.ToPack());
        return name == "damaged" ? HttpAnswer{200, "no pack", ""} : HttpAnswer{200, pack.Bytes(), ""};
    };
    const auto music = [&] { return game.audioSource->IsPlaying() ? game.audioSource->Clip->Name : ""; };
    const auto request = [&](const char* name) {
        game.BGMProcess(name, true);
        Pass(5);
    };
    request("Harbour");
    EXPECT_EQ(music(), "harbour");
    game.BGMProcess("Mill", true);
    game.BGMProcess("Town", true);
    Pass(5);
    EXPECT_EQ(music(), "Town");
    game.BGMProcess("Harbour", true);
    EXPECT_EQ(music(), "harbour"); // at once by now
    game.StopBGM();
    for (int i = 0; i < 2; ++i) request("Damaged");
    EXPECT_EQ(music(), "");
    EXPECT_EQ(asked, 4) << "what failed may succeed later";
    Client().EditorDataType = {};
}

TEST_F(MapTest, DeathTurnsThePictureGreyAndDangerRed) {
    const Ref<SceneObject> camera = SceneObject::Create("Camera");
    const std::shared_ptr<VolumeProfile> profile = camera->AddComponent<PostProcessing>()->Profile;
    const Ref<PostProcessManage> look = camera->AddComponent<PostProcessManage>();
    VolumeEffect& grey = *profile->Find("GrayScale");
    look->SetDie(true);
    Pass(0.4, 0.02);
    EXPECT_EQ(grey.Get("amount"), 0);
    Pass(0.4, 0.02);
    EXPECT_NEAR(grey.Get("amount"), 0.6f, 0.1f);
    look->SetDie(true); // goes on where it is
    Pass(0.4, 0.02);
    EXPECT_EQ(grey.Get("amount"), 1);
    look->SetDie(false);
    EXPECT_FALSE(grey.IsActive);

    VolumeEffect& rim = *profile->Find("Vignette");
    look->SetDanger(false);
    EXPECT_EQ(rim.Get("smoothness"), 0);
    look->SetDanger(true);
    Pass(0.82);
    EXPECT_NEAR(rim.Get("smoothness"), 0.4f, 0.02f);
    Pass(0.82);
    EXPECT_NEAR(rim.Get("smoothness"), 0.14f, 0.03f);
    look->SetDanger(false);
    EXPECT_EQ(rim.Get("smoothness"), 0.25f);
    EXPECT_EQ(rim.GetColor("color"), Color::Black);
}

TEST_F(MapTest, BlowsAndRevivalsPassFromThePicture) {
    const Ref<SceneObject> camera = SceneObject::Create("Camera");
    const std::shared_ptr<VolumeProfile> profile = camera->AddComponent<PostProcessing>()->Profile;
    const Ref<PostProcessManage> look = camera->AddComponent<PostProcessManage>();
    VolumeEffect &lens = *profile->Find("LensDistortion"), &bloom = *profile->Find("Bloom"),
                 &blur = *profile->Find("DepthOfField");
    look->Beat(0.4f, 2, 0.5f);
    Pass(0.1, 0.02);
    EXPECT_TRUE(lens.Get("intensity") > 0.1f && lens.Get("intensity") < 0.4f);
    EXPECT_TRUE(bloom.Get("intensity") > 0.5f && bloom.Get("intensity") < 2);
    Pass(0.5, 0.02);
    EXPECT_TRUE(lens.Get("intensity") == 0 && bloom.Get("intensity") == 0);
    look->Swell(0, 9, 0.2f);
    Pass(0.3, 0.02);
    EXPECT_EQ(bloom.Get("intensity"), 9);

    look->SetDie(true);
    look->SetDie(false);
    Pass(0.2, 0.02);
    EXPECT_TRUE(blur.IsActive && blur.Get("focalLength") != 50);
    look->SetConfirmUI(true); // a dialog has its own
    Pass(0.1, 0.02);
    EXPECT_EQ(blur.Get("focalLength"), 50);
    Pass(2, 0.02);
    EXPECT_TRUE(blur.IsActive && blur.Get("focalLength") == 50);
    look->SetConfirmUI(false);
    EXPECT_FALSE(blur.IsActive);
}

TEST_F(MapTest, AShockwaveGrowsOnceAndThinsOut) {
    const Ref<SceneObject> object = SceneObject::Create("wave");
    const Ref<Shockwave> wave = object->AddComponent<Shockwave>();
    const Ref<Ripple> ring = wave->_Renderer;
    const float width = ring->Width;
    EXPECT_TRUE(ring->IsEnabled());
    Pass(0.25, 0.01);
    EXPECT_NEAR(ring->Reach, 0.2f * wave->_Span, 0.3f);
    EXPECT_EQ(ring->Width, width);
    Pass(0.2, 0.01);
    EXPECT_LT(ring->Width, width);
    Pass(0.1, 0.01);
    EXPECT_FALSE(ring->IsEnabled());
    object->SetActive(false);
    wave->_DelayTime = 0.3f;
    object->SetActive(true);
    Pass(0.2, 0.01);
    EXPECT_FALSE(ring->IsEnabled());
    Pass(0.2, 0.01);
    EXPECT_TRUE(ring->IsEnabled());
}

TEST_F(MapTest, SparksSwellAndDieAway) {
    const Ref<SceneObject> object = SceneObject::Create("sparks");
    const Ref<ParticleSystem> particles = object->AddComponent<ParticleSystem>();
    const Ref<ParticlePlayer> player = object->AddComponent<ParticlePlayer>();
    player->Play();
    EXPECT_EQ(particles->EmissionRate, 0);
    player->SetRateOverTime();
    Pass(1, 0.02);
    const float risen = particles->EmissionRate;
    EXPECT_TRUE(risen > 4 && risen < 9);
    player->ReduceRateOverTime();
    Pass(0.5, 0.02);
    EXPECT_LT(particles->EmissionRate, risen);
    EXPECT_TRUE(particles->IsPlaying());
    player->SetRateOverTime(); // before it was out
    Pass(9, 0.02);
    EXPECT_NEAR(particles->EmissionRate, 10, 0.02f);
    player->ReduceRateOverTime();
    Pass(9, 0.02);
    EXPECT_FALSE(particles->IsPlaying());
}
