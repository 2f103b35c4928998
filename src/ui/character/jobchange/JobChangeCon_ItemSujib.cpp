#include "ui/character/jobchange/JobChangeCon_ItemSujib.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/UICon_JobChange.h"

COMPONENT(JobChangeCon_ItemSujib, JobChangeCon_Lists, FIELDS(confirmSujibList), ACTIONS())

static constexpr int CollectionRows = 5; // of the class-change table

static const _TextData_SuJibInfo* FindSet(int index) {
    return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Get(index);
}
template <typename Test>
static bool GivesAny(int set, Test test) {
    for (int stat : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo[set]->dicSuJib_Reward.Keys())
        if (test(stat)) return true;
    return false;
}

void JobChangeCon_ItemSujib::Init(const Ref<UICon_JobChange>& newOwner) {
    using enum enum_ItemRank_Harvolen;
    JobChangeCon::Init(newOwner);
    confirmedDict.Clear();
    List<int> ranks;
    for (enum_ItemRank_Harvolen rank : {Legend, Hero, Rare, Uncommon, Common, Normal}) ranks.Add(ToInt(rank));
    MakeSubtabs({{"등급", ranks}}, [](int rank) {
        return GameMain::GetTranslationFile("UI.Sujib.List.Grade." + EnumName(enum_ItemRank_Harvolen{rank}));
    });

    const List<int>& complete = Game().listSuJibAttain;
    const auto line = [](const char* key, const char* text, const std::string& of) {
        return GameMain::GetAutoTranslate(key, text) + of + "\n";
    };
    std::string problems;
    List<TradeRef> found;
    for (int index : complete) {
        const _TextData_SuJibInfo* set = FindSet(index);
        if (!set || set->iSujib_RewardType != set->GivesStats) continue;
        const List<int> stats = set->dicSuJib_Reward.Keys();
        if (UICon_JobChange::IsAllJobAtkOptions(stats) || UICon_JobChange::IsAllJobHpMpOptions(stats)) continue;
        const bool isChangable =
            GivesAny(index, UICon_JobChange::IsValidChangeOption) && set->iSuJib_Type == 0 && set->iSuJib_Tab == 0;
        const Group group = GroupOf(CollectionRows, index);
        if (group.Row && group.Row->ChangeList[1] == 0) continue; // nothing equals it
        if (isChangable && !group.Row)
            problems += line("JobChangeCon_ItemSujib.Init.147.44", "변경가능한데 ChangeJob에 없음", ToText(index));
        else if (!isChangable && group.Row)
            problems += line("JobChangeCon_ItemSujib.Init.149.44", "ChangeJob에 있는데 변경불가", ToText(index));
        if (!isChangable || !group.Row) continue;

        const auto trade = std::make_shared<TradeData>();
        for (int member : group.Members) {
            const _TextData_SuJibInfo* other = FindSet(member);
            if (!other || other->iSuJib_Class != set->iSuJib_Class) {
                problems += line("JobChangeCon_ItemSujib.Init.166.44",
                                 "맞지 않는 sujib 랭크: ", fmt::format("{} / {}", index, member));
                continue;
            }
            const auto suits = [this](int stat) { return owner->IsChangableTargetOption(stat); };
            if (member != index && !complete.Contains(member) && GivesAny(member, suits)) trade->changeList.Add(member);
        }
        trade->subtab = subtabKeys.IndexOf(set->iSuJib_Class);
        const bool servesOldClass = GivesAny(index, [this](int stat) { return owner->IsChangableMyOption(stat); });
        if (!servesOldClass || trade->changeList.Empty() || trade->subtab < 0) continue;
        trade->Index = index;
        trade->changeJobInfo = group.Row;
        found.Add(trade);
    }
    Fail(problems);
    SetChoices(std::move(found));
}

bool JobChangeCon_ItemSujib::GivesTargetAttack(int index) const {
    return GivesAny(index, [this](int stat) { return owner->IsTargetAtkOption(stat); });
}
std::string JobChangeCon_ItemSujib::NameOf(int index) const {
    return ReplaceAll(FindSet(index)->strSuJib_Name, "|", " ");
}

// The sets are told by the places that belong to them.
void JobChangeCon_ItemSujib::ModifyPacket(CP_CHANGE_JOB& packet) {
    const auto mark = [](auto& words, int set) {
        for (const auto& [index, place] : TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item) {
            const int word = place->iSuJibItem_SaveGroup;
            if (place->iSuJibItem_SID == set && words.Has(word))
                words[word] = words[word] | static_cast<int>(1u << (place->iSuJibItem_SaveBit & 31));
        }
    };
    for (const TradeRef& trade : Chosen()) {
        mark(packet._dwSujibList, trade->Index);
        mark(packet._dwChangeSujibList, trade->CurChange());
    }
}
