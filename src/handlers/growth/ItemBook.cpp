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
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/rewards/AfterReward.h"
#include "ui/rewards/GainedStats.h"

namespace {
TextData_ItemDogam& Book() {
    return TextDataHolder::GetTextData_ItemDogam();
}

// Takes over which entries are registered.
void MarkEntries(const SP_Dogam_List& packet) {
    TextData_ItemDogam& book = Book();
    const bool isWhole = packet.iResult == packet.Whole; // otherwise it adds to what is known
    if (isWhole) book.dic_AttainDogam.Clear();
    // Goes by the rows of the table, not by the bits of the packet, so a bit without a row has no
    // effect. A row whose group has no word in the packet is skipped; after the clearing above it
    // then has no value at all, not false.
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!packet.dwAttainDogam.Has(row->iGroupCnt)) continue;
        const bool isRegistered = IsMarked(packet.dwAttainDogam, row->iGroupCnt, row->iBit);
        // A whole list stores false as well. A packet that adds stores only set bits, because a
        // clear bit there doesn't mean unregistered: an entry already known as true stays true
        // when its bit comes as 0.
        if (isRegistered || isWhole) book.dic_AttainDogam.Set(index, isRegistered);
    }
}

// Other entries are registered now: renews what they give together, and what else the player could register.
void BookChanged() {
    Book().DogamAbilitys();
    Registrable::Update();
}
} // namespace

void GrowthPackets::ReceiveDogamList(const SP_Dogam_List& packet) {
    // Results outside the range from Whole to StillMore are dropped without a message, and what is
    // known stays as it was.
    if (packet.iResult < packet.Whole || packet.iResult > packet.StillMore) return;
    MarkEntries(packet);
    BookChanged();
}

void GrowthPackets::ReceiveDogamRegist(const SP_DogamRegist& packet) {
    if (!TellIfRefused(packet.iResult)) {
        ToastWords("UI.DOGAM.REGIST.RESULT.MSG.1", true);
        // Comes before BookChanged, so that the bonuses and the registrable entries are renewed
        // with this entry already in the book.
        Book().DogamRegist(packet.iDogamID);
        BookChanged();
        UIManager::instance->Confirm_Win_StatReward(GainedStats::OfBookEntry(packet.iDogamID));
        if (const auto window = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
            window->SetDogamList(packet.iDogamID);
    }
}

// The packet names the new entries by bits. The rows of the table turn them back into indexes, and
// the stats of all of them are gathered for one reward window instead of one window per entry.
void GrowthPackets::ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    TextData_ItemDogam& book = Book();
    List<int> registered;
    GainedStats gained{enum_StatRewardType::ItemDogam, {}};
    for (const auto& [index, row] : book.dic_ItemDogam) {
        if (!IsMarked(packet.i32RegistBit, row->iGroupCnt, row->iBit)) continue;
        book.DogamRegist(index);
        registered.Add(index);
        gained.Add(row->iAbility, row->iStat);
    }
    UIManager::instance->Confirm_Win_StatReward(gained);
    // Once after the loop, not per entry: the renewal covers the whole book.
    BookChanged();
    if (const auto window = UIManager::instance->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
        window->AllRegistUpdateUI(registered);
}

// --- Monsters

void GrowthPackets::ReceiveMonsterDogamInput(const SP_MONSTER_DOGAM_INPUT& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // The count is the new total and replaces the old one, so the same packet twice does no harm.
    // It is stored before the badges and the window are told, since both may look at it.
    Game().monsterProgress.Ensure(packet.i32DogamIndex).iCollectedCount = packet.i32Count;
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
    if (const auto window = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        window->CollectResult(packet);
}

void GrowthPackets::ReceiveMonsterDogamReward(const SP_MONSTER_DOGAM_REWARD& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // The type decides what the index means: a monster in monsterProgress, or otherwise a group in
    // monsterDogamGroupInfo, for which only a yes or no is kept.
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

static void ReceiveMonsterKills(const SP_MONSTER_COLLECTION& packet) {
    // There is no result to check here, and the window isn't told, only the badges.
    MonsterKills::UpdateMonsterKill(packet._i32NpcIndex, packet._i32HuntCount);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
}

// --- Monsters of the season

namespace {
const TextData_SeasonMonsterDogam& SeasonBook() {
    return TextDataHolder::GetTextData_SeasonMonsterDogam();
}

// The groups whose grade is higher than before. If the season is another one, all groups begin at 0.
List<int> RisenGroups(const List<stSeasonMonsterCollection>& before, const List<stSeasonMonsterCollection>& now) {
    constexpr int FirstGrade = 1;
    List<int> risen;
    // A group is its position in both lists, so the new list must be at least as long as the old
    // one. With an empty old list, as before the first packet, nothing counts as risen.
    for (int group = 0; group < before.Count(); ++group) {
        const int season = before[group]._ui16Season;
        // For example, from step 1 to 3 in the same season the group is listed once; from step 5
        // in one season to step 1 in the next it isn't listed. The lookup of the first grade
        // leaves out groups that have no rows in this season.
        if (season == now[group]._ui16Season && now[group]._ui16Step > before[group]._ui16Step &&
            SeasonBook().GetSeasonMonsterDogam(season, group, FirstGrade))
            risen.Add(group);
    }
    return risen;
}

// Takes over the season and its counts. Returns the groups with a new grade.
List<int> ReceiveSeasonPacket(const SP_SEASON_MONSTER_COLLECTION& data) {
    GameMain& game = Game();
    game._curSeason = std::make_shared<SeasonInfo>(SeasonInfo{data._i32Season, data._dwStartTime, data._dwEndTime});
    List<stSeasonMonsterCollection>& now = game._seasonMonsterCollections;
    // Has to be a copy: now refers to the stored list, which the next line overwrites.
    const List<stSeasonMonsterCollection> before = now;
    now = {data._stSeasonMonsterCollection.begin(), data._stSeasonMonsterCollection.end()};
    const List<int> risen = RisenGroups(before, now);
    // Both lists collect groups over several packets, without duplicates: if 2 is already waiting
    // and 2 and 4 have risen, the list holds 2 and 4.
    for (List<int>* news : {&game._rankupGroups, &game._badgeGroups})
        for (int group : risen)
            if (!news->Contains(group)) news->Add(group);
    return risen;
}

// Runs on after its caller has returned. It keeps a pointer to the table's row, not a copy, so the
// row must stay where it is until the talks have ended. A reward that is neither a stat nor an
// item opens no window.
Routine TellSeasonReward(const _TextData_SeasonMonsterDogam* told) {
    co_await UntilTalksEnd();
    const _TextData_SeasonMonsterDogam& grade = *told;
    UIManager& windows = *UIManager::instance;
    if (grade.iRewardType == TableReward::Stat) windows.Confirm_Win_StatReward(GainedStats::OfSeason(grade.iIndex));
    if (grade.iRewardType == TableReward::Item)
        windows.ConfirmWin_Reward({._strMainTitle = Words("UI.SeasonMonsterDogamList.Regist.Success"),
                                   ._strSubTitle = Words("UI.SeasonMonsterDogamList.Regist.Success.Content"),
                                   .Things = RewardThings::Of(grade.list_iRewardData, grade.list_iRewardValue, true)});
}
} // namespace

void GrowthPackets::ReceiveSeasonMonsterDogam(const SP_SEASON_MONSTER_COLLECTION& packet) {
    const List<int> risen = ReceiveSeasonPacket(packet);
    const _TextData_SeasonMonsterDogam* grade = nullptr; // the new grade of the last group; only this one is told
    // Reads the step from the stored collections, which ReceiveSeasonPacket has just renewed. If
    // groups 1 and 4 have risen, the grade is that of group 4. It stays null if no group has risen
    // or the table has no such row.
    if (!risen.Empty())
        grade = SeasonBook().GetSeasonMonsterDogam(packet._i32Season, risen.Last(),
                                                   Game()._seasonMonsterCollections[risen.Last()]._ui16Step);
    if (grade) UIManager::instance->Start(TellSeasonReward(grade));
    if (const auto book = Visible<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        book->SeasonMonsterUpdateRecieve(grade != nullptr);
    // Told with each packet, also without a new grade, because the counts may have changed.
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
}

static const Receives<ReceiveMonsterKills, &GrowthPackets::ReceiveDogamList, &GrowthPackets::ReceiveDogamRegist,
                      &GrowthPackets::ReceiveDogamRegistList, &GrowthPackets::ReceiveMonsterDogamInput,
                      &GrowthPackets::ReceiveMonsterDogamReward, &GrowthPackets::ReceiveSeasonMonsterDogam>
    itemBookMessages;
