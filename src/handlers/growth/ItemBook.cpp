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
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "ui/books/BookRewards.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_ItemBook.h"

namespace {
TextData_ItemDogam& Book() {
    return TextDataHolder::GetTextData_ItemDogam();
}

// Takes over which entries are registered.
void MarkEntries(const SP_Dogam_List& packet) {
    TextData_ItemDogam& book = Book();
    const bool isWhole = packet.iResult == packet.Whole; // otherwise it adds to what is known
    if (isWhole) {
        book.dic_AttainDogam.Clear();
        book.dic_AttainItemDogam.Clear();
    }
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!packet.dwAttainDogam.Has(row->iGroupCnt)) continue;
        const bool isRegistered = IsMarked(packet.dwAttainDogam, row->iGroupCnt, row->iBit);
        if (!isRegistered && !isWhole) continue;
        // If several entries of the whole list want the same item, the last one decides for it.
        book.dic_AttainDogam.Set(index, isRegistered);
        book.dic_AttainItemDogam.Set(row->iItemIndex, isRegistered);
    }
}

// Other entries are registered now: renews what they give together, and what else the player could register.
void BookChanged() {
    Book().DogamAbilitys();
    Registrable::Update();
}
} // namespace

void GrowthPackets::ReceiveDogamList(const SP_Dogam_List& packet) {
    if (packet.iResult < packet.Whole || packet.iResult > packet.StillMore) return;
    MarkEntries(packet);
    BookChanged();
}

void GrowthPackets::ReceiveDogamRegist(const SP_DogamRegist& packet) {
    if (!TellIfRefused(packet.iResult)) {
        ToastWords("UI.DOGAM.REGIST.RESULT.MSG.1", true);
        const int before = BookRewards::Registered();
        Book().DogamRegist(packet.iDogamID);
        BookChanged();
        UIManager::instance->Confirm_Win_StatReward({enum_StatRewardType::ItemDogam, packet.iDogamID});
        if (const auto window = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
            window->SetDogamList(packet.iDogamID);
        BookRewards::TellSince(before);
    }
}

void GrowthPackets::ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    TextData_ItemDogam& book = Book();
    const int before = BookRewards::Registered();
    List<int> registered;
    Dictionary<int, int> stats;
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!IsMarked(packet.i32RegistBit, row->iGroupCnt, row->iBit)) continue;
        book.DogamRegist(index);
        registered.Add(index);
        stats.Ensure(row->iAbility) += row->iStat;
    }
    UIManager::instance->Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, stats.Keys(), stats.Values());
    BookChanged();
    if (const auto window = UIManager::instance->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
        window->AllRegistUpdateUI(registered);
    BookRewards::TellSince(before);
}

// --- Monsters

void GrowthPackets::ReceiveMonsterDogamInput(const SP_MONSTER_DOGAM_INPUT& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    Game().monsterProgress.Ensure(packet.i32DogamIndex).iCollectedCount = packet.i32Count;
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
    if (const auto window = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        window->CollectResult(packet);
}

void GrowthPackets::ReceiveMonsterDogamReward(const SP_MONSTER_DOGAM_REWARD& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    if (packet.i32Type == RewardOf::OneMonster) {
        MonsterProgress& monster = Game().monsterProgress.Ensure(packet.i32DogamIndex);
        monster.iCollectedCount = packet.i32Count;
        monster.bReceive = true;
    } else {
        Game().monsterDogamGroupInfo.Set(packet.i32DogamIndex, packet.i32Reward != 0);
    }
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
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
