// Who belongs to the party. Its panel, the maps, the marks over the players' heads and the windows hear of each change.
#include "game/state/SocialState.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "protocol/Social.h"
#include "protocol/enums/Hud.h"
#include "world/FieldNews.h"
#include "world/field/FieldObjectManage.h"

static void TellOfMembers() {
    FieldNews::PartyMoved.Fire(); // the maps remove the marks of members who have left
    Game()._FieldObjectManage->PCPartyIconUpdate();
    News::Tell(Refresh::Party);
}

void SocialState::EndParty() {
    dicPartyMember.Clear();
    PartyState_ = PartyState::None;
    LimitMemberCnt = Limits::PartyMembers;
    curMemberCnt = ShareMethod_Auto = PartyDungeonIndex = 0;
    uPartyTargetUnique = 0;
    FieldNews::PartyEnded.Fire();
    TellOfMembers();
}

void SocialState::SetPartyMembers(std::span<const PartyMemberInfo> places) {
    const auto before = dicPartyMember; // members who stay keep the place where they were last seen
    dicPartyMember.Clear();
    curMemberCnt = 0;
    for (int i = 0; i < static_cast<int>(places.size()); ++i) {
        const PartyMemberInfo& info = places[static_cast<size_t>(i)];
        if (info.charunique == 0) continue;
        if (info.charunique == Game()._PlayData->CharUnique)
            PartyState_ = i == 0 ? PartyState::PartyLeader : PartyState::PartyMember;
        const std::shared_ptr<PartyMember> known = before.Get(info.charunique);
        const auto member = known ? known : std::make_shared<PartyMember>();
        member->uFieldUnique = info.fieldunique;
        member->MemberNum = i + 1;
        member->name = info.name;
        member->HP = static_cast<float>(info.fHp) * 0.01f;
        member->MP = static_cast<float>(info.fMp) * 0.01f;
        dicPartyMember.Set(info.charunique, member);
        ++curMemberCnt;
    }
    TellOfMembers();
}
