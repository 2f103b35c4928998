// Answers to the player's wish to warp, also to a place that he has saved.
#include "handlers/dungeons/DungeonPackets.h"

#include "engine/SceneObject.h"
#include "game/records/QuestRecords.h"
#include "game/state/AskedPlace.h"
#include "game/state/OwnState.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/dungeons/Shared.h"
#include "map/MapInfo.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Tutorial.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/UICon_MapSave.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/NPCManage.h"

namespace {
using Kind = enum_UICon;

// The warp has begun: ends what the character was doing, and tells the windows that the warp was started from.
void UIWarpResult() {
    GameMain& game = Game();
    const Ref<PC> me = OwnCharacter();
    if (me && me->IsHorse() && AutoPlay::IsOn()) game.autoPlay->StopAutoPlay();
    game.npcManage->UnLoadNpcInfo();
    game.WarpResult();
    game.playerControl->ReleaseLifeActionButton();
    WarpRules::WarpBegins.Fire();
    game.networkProcess->TutorialCheck();
}

PersonalWarpInfo PlaceHere() {
    const GameMain& game = Game();
    PersonalWarpInfo place;
    place.Name = InnerMapInfo().GetMapName(game.MyMapIndex, game.MyMapNum);
    place._Struct_PersonalWarpinfo._i32MapIndex = game.MyMapIndex;
    if (const Ref<PC> me = OwnCharacter())
        place._Struct_PersonalWarpinfo._ui32Position = PackedValues::CombineXY(me->finaltilexy.X, me->finaltilexy.Y);
    return place;
}
// The server has done what the player has asked for, so his list of saved places changes, too.
void ChangePlaces(CP_CASH_ITEM_WARP_enum_Type asked) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    List<PersonalWarpInfo>& places = Game()._list_PersonalWarpInfo;
    const auto& [key, name] = OwnState<AskedPlace>();
    if (asked == Regist_CurPos) places.Add(PlaceHere());
    if (asked == Delete && places.Has(key)) places.RemoveAt(key);
    if (asked == NameChange && places.Has(key)) places[key].Name = name;
}
} // namespace

void DungeonPackets::TutorialCheck() {
    const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
    if (!tutorial || !tutorial->NPCEffcet || !tutorial->NPCEffcet->ActiveSelf()) return;
    tutorial->NPCEffcet->SetActive(false);
    // If the main quest belongs to the tutorial, its steps are checked again.
    const auto quest = Game().mainQuest;
    const auto* row = quest ? TextDataHolder::GetTextData_QuestInfo().Find(quest->iQuestIndex) : nullptr;
    if (row && row->iQuest_Tutorial == QuestTutorial::Leads) tutorial->ExceptionTutorialCheck(quest->iQuestIndex);
}

void DungeonPackets::ReceiveWarp(const SP_Warp& packet) {
    const int result = packet.iResult;
    // Other reasons aren't told here: WarpRules has checked them before the player could ask.
    const bool isTold = result == ENUM_ALL_ERROR_WARP_MONEY_ERROR || result == ENUM_ALL_ERROR_WARP_ERROR_TRAINING ||
                        result == ENUM_ALL_ERROR_WARP_PKCOOL_TIME;
    if (isTold)
        TellRefusal(result);
    else
        Game().networkMain->StopKnowBack(); // forgets the enemy that the player was pushing back
    if (result == 0) UIWarpResult();
}

void DungeonPackets::ReceiveCashItemWarpList(const SP_CASH_ITEM_WARP_LIST& packet) {
    GameMain& game = Game();
    game._e_CashWarpListType = static_cast<enum_CASH_ITEM_WARP_LIST_TYPE>(packet._i32Type);
    game._list_PersonalWarpInfo.Clear();
    for (const struct_PersonalWarpInfo& place : packet._st_WarpList)
        if (place._i32MapIndex != 0) game._list_PersonalWarpInfo.Add({place, place.m_wszName});
    if (const auto window = Opened<UICon_MapSave>(Kind::UICon_MapSave)) window->UpdateUI(false);
}

void DungeonPackets::ReceiveCashItemWarp(const SP_CASH_ITEM_WARP& packet) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    const auto asked = CP_CASH_ITEM_WARP_enum_Type{packet._i32Type};
    const int result = packet._i32Result;
    if (result == SUCCESS) ChangePlaces(asked);
    if (const auto window = Opened<UICon_MapSave>(Kind::UICon_MapSave)) {
        if (asked == Regist_CurPos) window->ServerRespons_SaveCurruntPos(result);
        if (asked == Delete) window->ServerRespons_Deleted(result, OwnState<AskedPlace>().Key);
        if (asked == NameChange) window->ServerRespons_NameChange(result);
    }
    TellIfRefused(result);
}

static const Receives<&DungeonPackets::ReceiveWarp, &DungeonPackets::ReceiveCashItemWarpList,
                      &DungeonPackets::ReceiveCashItemWarp>
    warpMessages;
