// The data of the own character when he enters the game, and single values that change later.
#include "engine/Log.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/PeopleNews.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/ItemPackets.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/Social.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/World.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/character/UICon_NameChange.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/items/NameChangeUIContainer.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "world/PC.h"
#include "world/PlayerTitle.h"
#include "world/control/Gathering.h"
#include "world/field/FieldObjectManage.h"

// Applies what the server reports about the own character, and about the names and titles of
// players in the field. The handlers write into the shared GameMain and the objects it holds. They
// then let the display follow, through News::Tell, through PeopleNews::Renamed or by calling a
// window or the main screen directly. Where a handler checks a result code, it does so before it
// stores anything, so a refused request leaves the old values in place.
void ItemPackets::ReceiveMyCharacterInfo(const SP_MyCharacterInfo_New& packet) {
    ClientInfo::SetLog("NetworkMain/SP_MyCharacterInfo_New");
    UICon_Confirm_AutoGemSynthesis::End(); // a run from before the connection was lost
    if (const auto screen = MainScreen()) screen->ReleaseCoin();
    Game()._iBoostingServer = packet.iBoostingServer;
    Game()._FieldObjectManage->CreateMyCharacter_New(packet);
}

void ItemPackets::ReceiveMyCharacterSubInfo(const SP_MYCHARACTERINFO_SUB& packet) {
    GameMain& game = Game();
    game._PlayData->_LastTransform = packet.i32LastTransform;
    game._PlayData->_LastSuho = packet.i32LastSinsu;
    // The message brings the whole list. Without clearing, Count() would go on from the old
    // entries and the new steps would get the wrong keys.
    game.Dic_MeditationStep.Clear();
    // The key is the position in the list, because Count() is read before the entry is added: a
    // list of 3, 5 becomes 0 -> 3 and 1 -> 5.
    for (int step : packet._i32MeditationList) game.Dic_MeditationStep.Add(game.Dic_MeditationStep.Count(), step);
}

// The title for a path of growth; 0: none.
static int TitleOf(enum_TransGrade_Sub way) {
    using enum enum_TransGrade_Sub;
    // The first two ways have a title of their own. The four that follow share one function and
    // are told apart there by their numeric value.
    switch (way) {
    case 천신장: return TitlesOfLevels::OfWay(TitlesOfLevels::WayOfHeaven);
    case 귀신장: return TitlesOfLevels::OfWay(TitlesOfLevels::WayOfGhosts);
    case 기인_호:
    case 기인_패:
    case 기인_강:
    case 기인_환: return TitlesOfLevels::OfStranger(ToInt(way));
    default: return 0;
    }
}
// The player is looked up after ChgCharactor, so the title goes to whatever object is registered
// under this id once the change is done. The title is derived in two steps, from the class index
// to its way of growth and from there to the title; 0 leaves the present title alone.
void ItemPackets::ReceiveCharacterUpgrade(const SP_CHARACTER_UPGRADE& packet) {
    Game()._FieldObjectManage->ChgCharactor(packet);
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(packet._ui32Fieldunique).As<PC>();
    const int title =
        TitleOf(TextDataHolder::GetTextData_PCInfo().GetTransGrade_From_PcGrade(packet._i32OriginPcIndex));
    if (player && title != 0) SetTitle(*player, title);
}

// count is the new total, not the number of places added. It is stored before the weight limit is
// applied and before the displays are told.
static void AddInventoryPlaces(int count) {
    Game().inventoryCnt = count;
    Game().ApplyWeightLimit();
    News::Tell(Refresh::Places);
    ToastWords("SYSTEM.INVEN.INCREASE.MSG.1", true);
}

// Only the bag applies the weight limit again; the storage just stores its new size. An unknown
// place changes no size.
void ItemPackets::ReceiveIncreaceInventory(const SP_Increace_Inventory& packet) {
    if (packet.iResult != 0) {
        TellRefusal(packet.iResult);
    } else if (packet.iType == ItemPlace::Bag) {
        AddInventoryPlaces(packet.iInvenCnt);
    } else if (packet.iType == ItemPlace::Storage) {
        Game().wherehouseCnt = packet.iInvenCnt;
        News::Tell(Refresh::Places);
        ToastWords("SYSTEM.INVEN.INCREASE.MSG.2", true);
    }
    // Reached after a refusal as well as after a success, so the offer closes in both cases.
    if (const auto offer = UIManager::instance->Find<UICon>(enum_UICon::UICon_SlotAdd)) offer->Close();
}

void ItemPackets::ReceivePosionRegist(const SP_Posion_Regist& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // SetMainPotion gets no arguments, so both indexes are stored before it is called.
    Game().mainHpIndex = packet.iPosionQuick[0];
    Game().mainMpIndex = packet.iPosionQuick[1];
    if (const auto screen = MainScreen()) screen->SetMainPotion();
}

void ItemPackets::ReceiveChangeName(const SP_ChangeName& packet) {
    // An open older window takes the answer alone, and the newer one is then not asked. The result
    // isn't checked here, so the window also receives refusals.
    if (const auto older = OpenedOlder(&PlayUIManager::NameChangeUIContainer_)) return older->SetResult(packet);
    if (const auto window = UIManager::instance->Find<UICon_NameChange>(enum_UICon::UICon_NameChange))
        window->SetResult(packet);
}

// The message carries two ids: one for the person in the records, one for the object in the field.
// The records are changed even if the person isn't in the field at the moment.
void ItemPackets::ReceiveChangeUserAppear(const SP_ChangeUserAppear& packet) {
    Game().RenamePerson(packet.m_dwCharUnique, packet.m_strChangeName);
    if (const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(packet.m_dwFieldUnique).As<PC>()) {
        // The object holds the name twice. Both copies change before SetName, which gets no name
        // passed to it.
        player->pc_info_new.name = packet.m_strChangeName;
        player->userName = packet.m_strChangeName;
        player->SetName();
    }
    // Fired last, so listeners find the new name in the records and on the object.
    PeopleNews::Renamed.Fire(packet);
}

void ItemPackets::ReceiveLifeActionProcess(const SP_LIFE_ACTION_PROCESS& packet) {
    Gathering::Get().LifeActionResultItem(packet.i32Type);
}

void ItemPackets::ReceiveContentsPower(const SP_USER_CONTENTS_POWER& packet) {
    auto& power = Game()._PlayData->_ContentsPower;
    // The stored list sets the length: with 3 places, entries 0 to 2 are copied. It neither grows
    // nor shrinks, so the packet must have at least as many entries.
    for (int i = 0; i < power.Count(); ++i) power[i] = packet.i32ContentsPower[i];
    News::Tell(Refresh::Power);
}

// After a change of class, the player goes back to the choice of characters.
static void ReceiveNewClass(const SP_CHANGE_JOB& packet) {
    // The logout isn't sent at once but when the player answers the message, whichever way he does
    // so.
    if (!TellIfRefused(packet._i32Result))
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::OneBtn, WhateverAnswered([] { Game().networkMain->SendLogout(ReturnTo::Characters); }),
            Words("UI.JOBCHANGE.CHANGE.COMPLETE"));
}

// ReceiveNewClass is a plain function among the members, as ItemPackets doesn't declare it.
static const Receives<&ItemPackets::ReceiveMyCharacterInfo, ReceiveNewClass, &ItemPackets::ReceiveMyCharacterSubInfo,
                      &ItemPackets::ReceiveCharacterUpgrade, &ItemPackets::ReceiveIncreaceInventory,
                      &ItemPackets::ReceivePosionRegist, &ItemPackets::ReceiveChangeName,
                      &ItemPackets::ReceiveChangeUserAppear, &ItemPackets::ReceiveLifeActionProcess,
                      &ItemPackets::ReceiveContentsPower>
    characterInfoMessages;
