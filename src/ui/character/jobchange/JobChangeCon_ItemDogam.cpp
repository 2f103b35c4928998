#include "ui/character/jobchange/JobChangeCon_ItemDogam.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"

COMPONENT(JobChangeCon_ItemDogam, JobChangeCon_Lists, FIELDS(confirmDogamList), ACTIONS())

using enum ItemDetailType;
static constexpr int BookRows = 4; // of the class-change table

static const _TextData_ItemDogam& EntryOf(int index) {
    return *TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam[index];
}
static const _TextData_ItemInfo_New* ItemOf(const _TextData_ItemDogam& entry) {
    return TextDataHolder::GetTextData_ItemInfo().Find(entry.iItemIndex);
}

void JobChangeCon_ItemDogam::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    confirmedDict.Clear();
    const auto keys = [](std::initializer_list<ItemDetailType> types) {
        List<int> numbers;
        for (ItemDetailType type : types) numbers.Add(ToInt(type));
        return numbers;
    };
    MakeSubtabs({{"무기", keys({SWORD, BOW, FAN, MONK, Needle, FIST, GUN})},
                 {"방어구", keys({CAP, TOP, BOTTOM, SHOES, PAULDRONS, GLOVES})},
                 {"장신구", keys({NECKLACE, BRACELET, RING, BELT, NORIGAE, TOSHI})}},
                [](int type) { return TextData_ItemInfo::GetString_DetailType(type); });

    const auto& registered = TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam;
    const auto line = [](const char* key, const char* text, const std::string& of) {
        return GameMain::GetAutoTranslate(key, text) + of + "\n";
    };
    std::string problems;
    List<TradeRef> found;
    for (const auto& [index, isRegistered] : registered) {
        if (!isRegistered) continue;
        const _TextData_ItemDogam& entry = EntryOf(index);
        const auto* item = ItemOf(entry);
        if (!item) continue;
        const bool isChangable =
            UICon_JobChange::IsValidChangeOption(entry.iAbility) && item->iItem_DetailType != ToInt(SHIELD);
        const Group group = GroupOf(BookRows, index);
        if (group.Row && group.Row->ChangeList[1] == 0) continue; // nothing equals it
        if (isChangable && !group.Row)
            problems += line("JobChangeCon_ItemDogam.Init.134.44", "변경가능한데 ChangeJob에 없음", ToText(index));
        else if (!isChangable && group.Row)
            problems += line("JobChangeCon_ItemDogam.Init.136.44", "ChangeJob에 있는데 변경불가", ToText(index));
        if (!isChangable || !group.Row) continue;

        const auto trade = std::make_shared<TradeData>();
        for (int member : group.Members) {
            const _TextData_ItemDogam& other = EntryOf(member);
            const auto* otherItem = ItemOf(other);
            if (!otherItem || otherItem->iItem_ItemRank != item->iItem_ItemRank)
                problems += line("JobChangeCon_ItemDogam.Init.154.44",
                                 "맞지 않는 item 랭크: ", fmt::format("{} / {}", index, member));
            if (member != index && !registered.Get(member) && Suits(other)) trade->changeList.Add(member);
        }
        trade->subtab = subtabKeys.IndexOf(item->iItem_DetailType);
        if (!owner->IsChangableMyOption(entry.iAbility) || trade->changeList.Empty() || trade->subtab < 0) continue;
        trade->Index = index;
        trade->changeJobInfo = group.Row;
        found.Add(trade);
    }
    Fail(problems);
    SetChoices(std::move(found));
}

bool JobChangeCon_ItemDogam::Suits(const _TextData_ItemDogam& entry) const {
    const int stat = entry.iAbility;
    return !UICon_JobChange::IsValidChangeOption(stat) || owner->IsChangableTargetOption(stat);
}
bool JobChangeCon_ItemDogam::GivesTargetAttack(int index) const {
    return owner->IsTargetAtkOption(EntryOf(index).iAbility);
}
std::string JobChangeCon_ItemDogam::NameOf(int index) const {
    return ReplaceAll(EntryOf(index).strItemName, "|", " ");
}

void JobChangeCon_ItemDogam::ModifyPacket(CP_CHANGE_JOB& packet) {
    const auto mark = [](auto& words, int index) {
        const _TextData_ItemDogam& entry = EntryOf(index);
        if (words.Has(entry.iGroupCnt))
            words[entry.iGroupCnt] = words[entry.iGroupCnt] | static_cast<int>(1u << (entry.iBit & 31));
    };
    for (const TradeRef& trade : Chosen()) {
        mark(packet._dwDogamList, trade->Index);
        mark(packet._dwChangeDogamList, trade->CurChange());
    }
}
