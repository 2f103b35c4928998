// Death: what its screen tells, and the ways to come back to life.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "game/texts/PlayerText.h"
#include "map/MapManage.h"
#include "map/MusicOfTests.h"
#include "map/SmallMap.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/hud/death/UIcon_Death_PartyDungeon.h"
#include "ui/items/ListItem_Item_S.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/AssetInfos.h"

namespace {
using Kind = enum_UICon;

// Opens the screens of death, fills them by hand and lets frames pass to see when they tell
// something, close or return. PutWolf gives the field a killer whose name can be looked up, and
// Die marks the player's character as dead without reporting it. Show needs its screen to be open
// already. The ways back to life are checked by the requests they send and by what happens when
// the server refuses.
class DeathTest : public ItemsFixture {
protected:
    static constexpr uint32_t Wolf = 77; // its id in the field
    void PutWolf() {
        auto npc = SceneObject::Create("Wolf")->AddComponent<NPC>();
        npc->myType = CharacterType::NPC;
        npc->npcInfo = std::make_shared<NPCInfo>();
        constexpr int GreyWolf = 2004;
        // The name on the screens comes from this index, since the object's own name is a
        // different one.
        npc->npcInfo->Index = GreyWolf;
        Game()._FieldObjectManage->liveFieldDic.Add(Wolf, npc);
    }
    static void Die() {
        const Ref<PC> own = OwnCharacter();
        own->myType = CharacterType::YOU;
        // Only the state changes. A test that needs the death to be noticed fires OwnCharacterDies
        // itself.
        own->deadOrAlive = DeadOrAlive::DEAD;
    }
    // Fills the open screen. The death has cost no experience.
    void Show(uint32_t killer, const std::string& words, std::span<const RestoreItem> lost = {}) {
        manager->Find<UICon_Death>(Kind::UICon_Death)->Set(killer, words, 0, 0, lost);
    }
};
} // namespace

TEST_F(DeathTest, TheScreenTellsWhoKilledAndWhatWasLost) {
    PutWolf();
    auto screen = Open<UICon_Death>(Kind::UICon_Death);
    Show(Wolf, "<size=99>또 보자");
    EXPECT_EQ(screen->Text_Message->GetText(), PlayerText("<size=99>또 보자")) << "the killer has typed it";
    EXPECT_EQ(screen->Text_Name->GetText(), "잿빛 늑대에게 당했습니다.");
    EXPECT_EQ(screen->Text_LevelDown->GetText(), "경험치 손실 없음");
    EXPECT_FALSE(screen->LostItemListCon->ActiveSelf());

    // Of the seven items only the first one is known, and only that one is shown.
    std::vector<RestoreItem> lost(7);
    lost[0].ItemInfo.iIndex = WoodenSword;
    lost[0].ItemInfo.i64unique = Own(WoodenSword)->unique;
    // Nobody in the field has this number, so the name must become empty and not keep the wolf's
    // from before.
    Show(Wolf + 1, "", lost);
    EXPECT_EQ(screen->Text_Name->GetText(), "");
    EXPECT_TRUE(screen->LostItemListCon->ActiveSelf());
    EXPECT_FALSE(screen->Arr_listItem_Item_s[1]->Object().ActiveSelf());
}

TEST_F(DeathTest, TheWayBackStaysOpenUntilItWasTaken) {
    auto screen = Open<UICon_Death>(Kind::UICon_Death);
    Show(Wolf, "");
    // Escape doesn't just close this screen. It asks for the same way back as the button.
    manager->EscapeController();
    EXPECT_EQ(Sent<CP_Resurrection>().iType, CP_Resurrection::AtSafePlace);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Death)) << "until he rises";
    // The first request has to end before the button can be tried, and a refusal leaves the player
    // where he was.
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_TRUE(Tap(screen->Object().FindBelow("Button_Resurrection")));
    EXPECT_EQ(Sent<CP_Resurrection>().iType, CP_Resurrection::AtSafePlace);
    // Unlike Escape, the button closes the screen at once, without waiting for the answer.
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Death));
    // When the server refuses, the player can ask again.
    Die();
    // The character is marked as dead by now, so the refusal brings the closed screen back.
    Requests::EndAll(RequestEnd::Refused);
    App::RunFrames(6);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Death));
    EXPECT_EQ(screen->Text_SafePlace->GetText(), "안전한 곳에서 깨어납니다.");
}

TEST_F(DeathTest, TheMusicOfASiegeComesBackAfterIt) {
    constexpr int Map = 101;
    HaveMusic();
    Game().audioSource->Loop = true;
    Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    Game().mapManage->mapInfoDic.Set(Map, MakeSmallMap());
    Game().MyMapIndex = Map;
    Game().MyMapNum = 0;
    const auto heard = [] {
        // 240 frames give the change of music time to finish before the clip is read.
        App::RunFrames(60 * 4); // so that the old music fades out and the new one in
        return Game().audioSource->Clip ? Game().audioSource->Clip->Name : "";
    };
    // The player has died before, and came back to life on another map.
    manager->UIOpen(Kind::UICon_Death);
    // The first death ends on another map, so whatever was playing before it must not decide what
    // is heard after the second one.
    Game().MyMapIndex = 0;
    EXPECT_EQ(heard(), "BGM_Tavrin_Dead");
    manager->CloseUI(Kind::UICon_Death);
    Game().MyMapIndex = Map;

    // The siege replaces the map's own music, and it is the siege that has to return after death.
    Game().BGMProcess("Siege", GameSounds::AtOnce);
    manager->UIOpen(Kind::UICon_Death);
    EXPECT_EQ(heard(), "BGM_Tavrin_Dead");
    manager->CloseUI(Kind::UICon_Death);
    EXPECT_EQ(heard(), "Siege");
    // The data holder is a single shared instance, so the music is taken out of it again for
    // whatever runs next.
    DataHolder::Instance().AssetBundle_Audio = nullptr;
}

TEST_F(DeathTest, TheScreenComesBackUntilHeLives) {
    Die();
    const auto isThereAfter = [&](int seconds) {
        // Frames of one second each make the count of frames the number of seconds.
        for (int i = 0; i < seconds; ++i) App::RunFrame(1);
        return manager->IsUIConActive(Kind::UICon_Death);
    };
    FieldNews::OwnCharacterDies.Fire();
    EXPECT_FALSE(isThereAfter(3)) << "it still falls";
    // Three and five seconds make eight since the death, enough for the fall to end and the screen
    // to open.
    EXPECT_TRUE(isThereAfter(5));
    manager->CloseUI(Kind::UICon_Death);
    // Closing the screen doesn't help a dead player, as it returns within eight seconds. Only
    // being alive keeps it away.
    EXPECT_TRUE(isThereAfter(8));
    manager->CloseUI(Kind::UICon_Death);
    OwnCharacter()->deadOrAlive = DeadOrAlive::ALIVE;
    EXPECT_FALSE(isThereAfter(8));
}

TEST_F(DeathTest, APartyDungeonLetsWait) {
    PutWolf();
    auto screen = Open<UIcon_Death_PartyDungeon>(Kind::UICon_Death_PartyDungeon);
    Ref<SceneObject> button = &screen->Image_Btn_Resurrection->Object();
    screen->Setting(Wolf);
    EXPECT_EQ(screen->Text_Name->GetText(), "잿빛 늑대에게 당했습니다.");
    EXPECT_EQ(screen->Text_Where->GetText(), "던전 입구에서 깨어납니다. 경험치 손실 없음");
    // The short frame lets the text be written while hardly any of the 30 seconds is used.
    App::RunFrame(0.1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "30초 후 부활할 수 있습니다.");
    manager->EscapeController();
    manager->AllUIClose(false); // as when other windows open
    EXPECT_TRUE(screen->Object().ActiveSelf()) << "nothing else leads back to life";
    // 30 - 0.1 - 29 leaves 0.9 seconds, shown as 1, so seconds are rounded up and the button stays
    // locked until nothing is left.
    App::RunFrames(29, 1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "1초 후 부활할 수 있습니다.");
    EXPECT_FALSE(button->GetComponent<Button>()->Interactable());
    App::RunFrame(1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "부활할 수 있습니다.");
    EXPECT_TRUE(Tap(button));
    Sent<CP_PARTY_DUNGEON_RESSURCETION>();
    SP_PARTY_DUNGEON_RESSURCETION tooEarly;
    // The server's remaining time counts, not the screen's own: the countdown starts again from 7,
    // and the 6.9 left after a short frame is shown as 7.
    tooEarly.uiRemainResurrcetionTime = 7;
    Arrives(tooEarly);
    App::RunFrame(0.1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "7초 후 부활할 수 있습니다.");
    screen->Setting(Wolf + 1); // somebody who has left the field
    EXPECT_EQ(screen->Text_Name->GetText(), "");
}
