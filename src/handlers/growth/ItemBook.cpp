// The item book and the monster book. The server keeps which entries are registered; the books and their stat bonuses
// are updated from that.
#include "handlers/growth/GrowthPackets.h"

#include "game/News.h"
#include "game/records/MonsterKills.h"
#include "game/rules/Registrable.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Collections.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "ui/books/ListItem_Dogam_Reward.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_ItemBook.h"

namespace {
TextData_ItemDogam& Book() {
    return TextDataHolder::GetTextData_ItemDogam();
}

void MarkAll(const SP_Dogam_List& packet) {
    TextData_ItemDogam& book = Book();
    book.dic_AttainDogam.Clear();
    book.dic_AttainItemDogam.Clear();
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!packet.dwAttainDogam.Has(row->iGroupCnt)) continue;
        const bool isRegistered = IsMarked(packet.dwAttainDogam, row->iGroupCnt, row->iBit);
        book.dic_AttainDogam.Set(index, isRegistered);
        book.dic_AttainItemDogam.Set(row->iItemIndex, isRegistered);
    }
}

void MarkMore(const SP_Dogam_List& packet) {
    TextData_ItemDogam& book = Book();
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!packet.dwAttainDogam.Has(row->iGroupCnt)) continue;
        const bool isRegistered = IsMarked(packet.dwAttainDogam, row->iGroupCnt, row->iBit);
        book.dic_AttainDogam.Ensure(index) |= isRegistered;
        book.dic_AttainItemDogam.Ensure(row->iItemIndex) |= isRegistered;
    }
}
} // namespace

void GrowthPackets::ReceiveDogamList(const SP_Dogam_List& packet) {
    switch (packet.iResult) {
    case SP_Dogam_List::Whole: MarkAll(packet); break;
    case SP_Dogam_List::More:
    case SP_Dogam_List::StillMore: MarkMore(packet); break;
    default: return;
    }
    Book().DogamAbilitys();
    Registrable::Update();
}

void GrowthPackets::ReceiveDogamRegist(const SP_DogamRegist& packet) {
    if (!TellIfRefused(packet.iResult)) {
        ToastWords("UI.DOGAM.REGIST.RESULT.MSG.1", true);
        const int before = ListItem_Dogam_Reward::Registered();
        Book().DogamRegist(packet.iDogamID);
        Registrable::Update();
        Book().DogamAbilitys();
        UIManager::instance->Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, packet.iDogamID, 0);
        if (const auto window = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
            window->SetDogamList(packet.iDogamID);
        ListItem_Dogam_Reward::Tell(before);
    }
}

void GrowthPackets::ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    TextData_ItemDogam& book = Book();
    const int before = ListItem_Dogam_Reward::Registered();
    List<int> registered;
    Dictionary<int, int> stats;
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!IsMarked(packet.i32RegistBit, row->iGroupCnt, row->iBit)) continue;
        book.dic_AttainDogam.Set(index, true);
        book.dic_AttainItemDogam.Set(row->iItemIndex, true);
        registered.Add(index);
        stats.Ensure(row->iAbility) += row->iStat;
    }
    UIManager::instance->Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, stats.Keys(), stats.Values());
    book.DogamAbilitys();
    for (int index : registered) book.DogamRegist(index);
    Registrable::Update();
    if (const auto window = UIManager::instance->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
        window->AllRegistUpdateUI(registered);
    ListItem_Dogam_Reward::Tell(before);
}

// --- Monsters

void GrowthPackets::ReceiveMonsterDogamInput(const SP_MONSTER_DOGAM_INPUT& packet) {
    if (const auto window = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        window->CollectResult(packet);
}

void GrowthPackets::ReceiveMonsterDogamReward(const SP_MONSTER_DOGAM_REWARD& packet) {
    if (const auto window = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        window->ReceiveResult(packet);
}

void GrowthPackets::ReceiveSeasonMonsterDogam(const SP_SEASON_MONSTER_COLLECTION& packet) {
    Control_SeasonMonsterDogam::ReceiveSeasonPacket(packet);
}

static void ReceiveMonsterKills(const SP_MONSTER_COLLECTION& packet) {
    MonsterKills::UpdateMonsterKill(packet._i32NpcIndex, packet._i32HuntCount);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
}

static const Receives<ReceiveMonsterKills, &GrowthPackets::ReceiveDogamList, &GrowthPackets::ReceiveDogamRegist,
                      &GrowthPackets::ReceiveDogamRegistList, &GrowthPackets::ReceiveMonsterDogamInput,
                      &GrowthPackets::ReceiveMonsterDogamReward, &GrowthPackets::ReceiveSeasonMonsterDogam>
    itemBookMessages;
