/*
 * Lets the player trade completed collection sets for others on a class change. Init makes one sub
 * tab per rank and passes the attained sets to FindTrades. The overrides judge a set by its row; a
 * set without a row has no stats, can't be exchanged and has rank -1. ModifyPacket writes the
 * chosen trades into the request, place by place.
 */
#include "ui/character/jobchange/JobChangeCon_ItemSujib.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/UICon_JobChange.h"

COMPONENT(JobChangeCon_ItemSujib, JobChangeCon_Lists, FIELDS(confirmSujibList), ACTIONS())

static const _TextData_SuJibInfo* FindSet(int index) {
    return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Get(index);
}

void JobChangeCon_ItemSujib::Init(const Ref<UICon_JobChange>& newOwner) {
    static constexpr ProblemKeys keys{"JobChangeCon_ItemSujib.Init.147.44", "JobChangeCon_ItemSujib.Init.149.44",
                                      "JobChangeCon_ItemSujib.Init.166.44"};
    JobChangeCon::Init(newOwner);
    // The keys of the sub tabs are ranks, in the order of ranksFromBest, because SubtabKeyOf
    // returns the rank of a set.
    const List<int> ranks(ranksFromBest.begin(), ranksFromBest.end());
    MakeSubtabs({{"UI.BASIC.GRADE", ranks}},
                [](int rank) { return Words("UI.Sujib.List.Grade." + EnumName(enum_ItemRank_Harvolen{rank})); });
    FindTrades(_TextData_ChangeJob::Collections, Game().listSuJibAttain, keys);
}

List<int> JobChangeCon_ItemSujib::StatsOf(int index) const {
    const _TextData_SuJibInfo* set = FindSet(index);
    // The reward keys are taken as stats only for this reward type; for others the list is empty.
    return set && set->iSujib_RewardType == set->GivesStats ? set->dicSuJib_Reward.Keys() : List<int>();
}
bool JobChangeCon_ItemSujib::IsChangable(int index) const {
    const _TextData_SuJibInfo* set = FindSet(index);
    const bool isOfEquipment = set && set->iSuJib_Type == 0 && set->iSuJib_Tab == ToInt(ItemBookListTab::Equip);
    return isOfEquipment && GivesAny(index, UICon_JobChange::IsValidChangeOption);
}
bool JobChangeCon_ItemSujib::ServesTarget(int index) const {
    // One fitting stat is enough, even if the set gives others too.
    return GivesAny(index, [this](int stat) { return owner->IsChangableTargetOption(stat); });
}
int JobChangeCon_ItemSujib::RankOf(int index) const {
    const _TextData_SuJibInfo* set = FindSet(index);
    return set ? set->iSuJib_Class : -1;
}

// The request names a set by marking all its places.
void JobChangeCon_ItemSujib::ModifyPacket(CP_CHANGE_JOB& packet) {
    // Places refer to their set, not the reverse, so each call goes through the whole table. A set
    // with three places there gets three marks.
    const auto mark = [](auto& words, int set) {
        for (const auto& [index, place] : TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item)
            if (place->iSuJibItem_SID == set) Mark(words, place->iSuJibItem_SaveGroup, place->iSuJibItem_SaveBit);
    };
    for (const TradeRef& trade : Chosen()) {
        mark(packet._dwSujibList, trade->Index);
        mark(packet._dwChangeSujibList, trade->CurChange());
    }
}
