// The party. Its panel on the main screen keeps what it needs; the game's state knows where the members are.
#include "handlers/social/SocialPackets.h"

#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Social.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/dungeons/UICon_BossArea.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/social/ChatCon_InteractUser.h"
#include "ui/social/UICon_Confirm_CharSelect.h"

using Kind = enum_UICon;

static PartyTabUIContainer& Panel() {
    return *MainScreen()->PartyTabUIContainer_;
}

static Ref<PartyDungeonConfirm> ReadyCheck() {
    return Game().PlayUIManager_ ? Game().PlayUIManager_->PartyDungeonConfirm_ : nullptr;
}

void SocialPackets::PartyProcess(int iType, const std::string& strName) {
    Panel().PartyProcess(iType, strName);
    if (Panel().PartyState_ == PartyState::None) ForgetPartyDungeon();
    if (Panel().PartyDungeonIndex == 0) ShowPart(ReadyCheck(), false);
}

// Both popups on another player offer what is possible now.
static void OfferAnew() {
    if (const auto chat = UIManager::instance->Find<UICon_Chat>(Kind::UICon_Chat);
        chat && IsShown(chat->ChatCon_InteractUser_))
        chat->ChatCon_InteractUser_->SetText();
    if (const auto popup = Visible<UICon_Confirm_CharSelect>(Kind::UICon_Confirm_CharSelect)) popup->SetButtonText();
}

void SocialPackets::ReceiveParty(const SP_Party& packet) {
    Panel().PartyResult(packet.iResult, packet.iType, packet.uUnique, packet.strName, packet.iVar1, packet.iVar2);
    OfferAnew();
    const bool hasLeft = packet.iType == PartyAction::Leave || packet.iType == PartyAction::RefuseMember;
    if (hasLeft && packet.uUnique == Game()._PlayData->CharUnique) {
        ForgetPartyDungeon();
        ShowPart(ReadyCheck(), false);
    }
    if (packet.iResult == ENUM_ALL_ERROR_PARTY_ERROR_PARTY_DUNGEON) ToastWords("SYSTEM.ERROR.PartyDungeon.CantAction");
}

void SocialPackets::ReceivePartyMemberInfo(const SP_Party_MemberInfo& packet) {
    Panel().SetPartyMemberInfo(packet.PartyMemberInfo, packet.iShare);
    if (const auto check = ReadyCheck()) check->SetPartyMemberInfo(packet.PartyMemberInfo);
    OfferAnew();
}
void SocialPackets::ReceivePartyInfo(const SP_Party_Info& packet) {
    constexpr int Life = 1;
    Panel().SetPartyInfo(packet.dwMemberUnique, packet.iType, packet.iValue, packet.fValue);
    const auto member = Game().dicPartyMember.Get(packet.dwMemberUnique);
    if (const auto check = ReadyCheck(); check && member) check->SetPartyInfo(member->MemberNum - 1, Life, member->HP);
}
void SocialPackets::ReceivePartyTatget(const SP_Party_Target& packet) {
    Panel().SetPartyTarget(packet.uUnique);
}

void SocialPackets::ReceivePartyPos(const SP_PartyPos& packet) {
    const uint32_t unique = packet.dwMemberUnique;
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!member || unique == Game()._PlayData->CharUnique || !screen) return;
    member->PosX = static_cast<int>(GameMain::GetOut_InBits(packet._poition, 1023, 0));
    member->PosY = static_cast<int>(GameMain::GetOut_InBits(packet._poition, 1023, 10));

    const int index = static_cast<int>(packet._mapIndex);
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(index);
    const int part = map ? GameMain::GetMapNumber(member->PosX, member->PosY, ToInt(map->MapSize)) : 0;
    if (member->MapID != index || member->MapNum != part) {
        member->MapID = index;
        member->MapNum = part;
        Panel().SetPos(unique);
        screen->_UICon_Minimap->ResetPartyMemberPos();
    }
    screen->_UICon_Minimap->PartyMemberMove(unique);
    if (const auto world = Visible<UICon_WorldMap>(Kind::UICon_WorldMap)) world->PartyMemberMove(unique);
    const auto bosses = UIManager::instance->Find<UICon_BossArea>(Kind::UICon_BossArea_Develop);
    if (bosses && bosses->_BossArea_BossMap && bosses->_BossArea_BossMap->Object().ActiveInHierarchy())
        bosses->_BossArea_BossMap->SetPositionPartyMember(unique);
}

static void ReceivePartyProcess(const SP_Party_Process& packet) {
    Game().networkProcess->PartyProcess(packet.iType, packet.strName);
}

static const Receives<ReceivePartyProcess, &SocialPackets::ReceiveParty, &SocialPackets::ReceivePartyMemberInfo,
                      &SocialPackets::ReceivePartyInfo, &SocialPackets::ReceivePartyTatget,
                      &SocialPackets::ReceivePartyPos>
    partyMessages;
