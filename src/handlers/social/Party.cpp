// The party. GameMain keeps what is known of it, and the panel on the main screen shows it. Only news of requests and
// invitations goes to the panel alone.
#include "handlers/social/SocialPackets.h"

#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "tables/ResultCodes.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Brings each party message into GameMain first and then to the panel, so that the panel can draw
// from values that are already new. News of life and position finds its member by unique id in
// dicPartyMember and is dropped for an unknown one, so the list of members has to come before it.
// Both are also fired as FieldNews for whoever listens. The handlers that use the panel need the
// main screen to exist.
static PartyTabUIContainer& Panel() {
    return *MainScreen()->PartyTabUIContainer_;
}

void SocialPackets::PartyProcess(int iType, const std::string& strName) {
    Game().PartyActed(iType);
    Panel().PartyProcess(iType, strName);
}

void SocialPackets::ReceiveParty(const SP_Party& packet) {
    // Only a success changes the stored party, but the panel gets every answer, refusals included.
    if (packet.iResult == SUCCESS) Game().PartyAnswered(packet);
    Panel().PartyResult(packet);
    News::Tell(Refresh::Party);
    // Who leaves isn't called to the party's dungeon any longer, whatever the result is. The end of the party does the
    // same by itself.
    const bool endsCall = packet.iType == PartyAction::Leave || packet.iType == PartyAction::RefuseMember;
    // Only the own character's going ends the call; when another member goes, it stays.
    if (endsCall && packet.uUnique == Game()._PlayData->CharUnique) StayFromPartyDungeon();
    // Of the failures, just this one gets its own text here. The panel has already had the whole
    // packet.
    if (packet.iResult == ENUM_ALL_ERROR_PARTY_ERROR_PARTY_DUNGEON)
        TellRefusal(packet.iResult, "SYSTEM.ERROR.PartyDungeon.CantAction");
}

void SocialPackets::ReceivePartyMemberInfo(const SP_Party_MemberInfo& packet) {
    Game().ShareMethod_Auto = packet.iShare;
    Game().SetPartyMembers(packet.PartyMemberInfo);
}

// Each message may carry life, mana or neither. What it doesn't carry comes back empty and leaves
// the old value. Percentages are stored as fractions: 75 becomes 0.75.
static void KeepLifeAndMana(PartyMember& member, const SP_Party_Info& packet) {
    constexpr float Percent = 0.01f;
    const std::optional<int> life = PartyNews::LifeIn(packet.iType, packet.iValue, packet.fValue),
                             mana = PartyNews::ManaIn(packet.iType, packet.fValue);
    if (life) member.HP = Percent * static_cast<float>(*life);
    if (mana) member.MP = Percent * static_cast<float>(*mana);
}
void SocialPackets::ReceivePartyInfo(const SP_Party_Info& packet) {
    const auto member = Game().dicPartyMember.Get(packet.dwMemberUnique);
    if (!member) return;
    KeepLifeAndMana(*member, packet);
    Panel().SetPartyInfo(packet);
    // Fired after the member has been updated, because the listeners get the member itself.
    FieldNews::PartyLifeChanged.Fire(*member);
    // A member who is elsewhere has no object in the field here. Then the values above are kept
    // all the same, and only the mark is left out.
    const Ref<Clickable> there = Game()._FieldObjectManage->liveFieldDic.Get(member->uFieldUnique);
    if (const Ref<PC> player = there ? there.As<PC>() : nullptr) player->SetPartyMark();
}

void SocialPackets::ReceivePartyTatget(const SP_Party_Target& packet) {
    Game().SetPartyTarget(packet.uUnique);
    Panel().ShowTarget();
}

void SocialPackets::ReceivePartyPos(const SP_PartyPos& packet) {
    const uint32_t unique = packet.dwMemberUnique;
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    // The own position isn't taken from this message.
    if (!member || unique == Game()._PlayData->CharUnique) return;
    member->PosX = NarrowTile::X.In(packet._poition);
    member->PosY = NarrowTile::Y.In(packet._poition);

    const int index = static_cast<int>(packet._mapIndex);
    // Who has left the game without leaving the party is on no map.
    const std::shared_ptr<MapInfo> map = index != 0 ? Game().mapManage->GetMapInfo(index) : nullptr;
    // The part of the map depends on the tile, so the position above has to be set first. Without
    // a map the part is 0.
    const int part = map ? map->NumberAt({member->PosX, member->PosY}) : 0;
    // The panel hears only of a new map or a new part: going from part 1 to part 2 of a map calls
    // SetPos, a step inside part 2 doesn't. PartyMemberMoved below is fired for every step.
    if (member->MapID != index || member->MapNum != part) {
        member->MapID = index;
        member->MapNum = part;
        Panel().SetPos(unique);
    }
    FieldNews::PartyMemberMoved.Fire(unique);
}

// Unpacks the message, since PartyProcess takes the two values and not a packet.
static void ReceivePartyProcess(const SP_Party_Process& packet) {
    Game().networkProcess->PartyProcess(packet.iType, packet.strName);
}

static const Receives<ReceivePartyProcess, &SocialPackets::ReceiveParty, &SocialPackets::ReceivePartyMemberInfo,
                      &SocialPackets::ReceivePartyInfo, &SocialPackets::ReceivePartyTatget,
                      &SocialPackets::ReceivePartyPos>
    partyMessages;
