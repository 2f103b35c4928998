// Collections, which are complete when all their places are filled. Items have to be registered; guardians and
// transformations only have to be owned.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/Registrable.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/growth/SpiritSets.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/rewards/GainedStats.h"

#include <unordered_set>

namespace {
const auto& Sets() {
    return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
}

bool IsFilled(const SP_SuJib_List& packet, const _TextData_SuJibInfo_Item& place) {
    // The season decides which of the two bit fields is read. A place without a season uses its
    // save group directly as the word. A season has its own range of words, and the save group
    // counts from its start: if FirstWordOf gives 10 and the save group is 3, word 13 is read.
    const int season = place.iType; // 0: not from a season
    if (season == 0) return IsMarked(packet.dwAttainSuJib, place.iSuJibItem_SaveGroup, place.iSuJibItem_SaveBit);
    const int word = packet.FirstWordOf(season) + place.iSuJibItem_SaveGroup;
    return IsMarked(packet.dwSeasonSujib, word, place.iSuJibItem_SaveBit);
}

void RewardIfComplete(int index, const _TextData_SuJibInfo& set) {
    const List<int>& filled = Game().listSuJibAttain_Item;
    // The set is complete when none of its places is missing from the filled ones. A set without
    // places would count as complete too.
    if (!std::ranges::all_of(set.List_SuJibItem, [&](int place) { return filled.Contains(place); })) return;
    // Rewards of stats are shown here. Other types go to SujibItemReward, which checks the type
    // again and shows nothing unless it gives items.
    if (set.iSujib_RewardType == set.GivesStats)
        UIManager::instance->Confirm_Win_StatReward(GainedStats::OfItemCollection(index));
    else
        Game().networkProcess->SujibItemReward(set);
}

// These places of a set are filled now, which may complete it.
void Fill(int index, const List<int>& places) {
    List<int>& filled = Game().listSuJibAttain_Item;
    // Only places that weren't filled before are collected for the window. If 5 is filled and the
    // places are 5 and 6, the window is told only of 6.
    List<int> added;
    for (int place : places) {
        if (filled.Contains(place)) continue;
        filled.Add(place);
        added.Add(place);
    }
    // An index without a set skips only the reward; the filled places are kept and everything
    // below still runs.
    if (const _TextData_SuJibInfo* set = Sets().Get(index)) RewardIfComplete(index, *set);
    // The list of complete sets is derived from the filled places, so it is built again after they
    // have changed.
    Game().networkProcess->SetSuJibAttain();
    Game().SoundEffect("Sound_Twelve_Equip");
    if (const auto window = UIManager::instance->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook))
        window->CollectionFilled(index, added);
}

void RegisterSet(int index, const SP_SuJibRegist& packet) {
    const _TextData_SuJibInfo* set = Sets().Get(index);
    if (!set) return;
    List<int> places(packet.iSuJibItemIndex.begin(), packet.iSuJibItemIndex.end());
    // The array in the message can hold numbers that aren't places of this set, and these must not
    // be marked as filled. What stays is the part that both lists share.
    places.RemoveAll([&](int place) { return !set->List_SuJibItem.Contains(place); });
    Fill(index, places);
}
void RegisterPlace(int place) {
    const auto* row = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Get(place);
    // The answer for a single place names no set, so its row leads to the set. Without a row the
    // index is 0, and the place is still marked as filled.
    Fill(row ? row->iSuJibItem_SID : 0, {place});
    ToastWords("UI.ITEMBOOK.Sujib.MSG.2", true);
}

template <typename Held>
void FindAttained(List<int>& attained, const SpiritSets& sets, const Held& held) {
    // The result is built anew from what is owned, so a set whose member is gone drops out again.
    // The check of the buffs comes last, when the list is whole.
    attained.Clear();
    for (const auto& [index, set] : sets.Rows)
        if (std::ranges::all_of(set->Members, [&](int member) { return held.Contains(member); })) attained.Add(index);
    Game().AllBuffCheck();
}

// The server reports a completed collection. The player reads what it gives only now, also when it is in the list
// already: FindAttained has found it there if the last member came before this news. `caller` is named in the log.
void Attain(List<int>& attained, int index, const SpiritSets& sets, const char* caller, enum_StatRewardType reward) {
    if (!attained.Contains(index)) {
        if (sets.Rows.Contains(index))
            attained.Add(index);
        else
            Log::Warning("NetworkProcess - {} NoneContains Index :{}", caller, index);
    }
    UIManager::instance->Confirm_Win_StatReward(GainedStats::OfSpiritCollection(reward, sets, index));
    // This comes after the list may have grown, so that the check finds the new collection in it.
    Game().AllBuffCheck();
}
} // namespace

void GrowthPackets::ReceiveSuJibList(const SP_SuJib_List& packet) {
    // After a failed answer the places known so far are kept.
    if (packet.iResult == 0) {
        List<int>& filled = Game().listSuJibAttain_Item;
        filled.Clear();
        for (const auto& [index, place] : TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item)
            if (IsFilled(packet, *place)) filled.Add(index);
        // The filled places have to be whole before this call, since it derives the complete sets
        // from them.
        SetSuJibAttain();
    }
}

void GrowthPackets::SetSuJibAttain() {
    GameMain& game = Game();
    // Each place of each set is looked up, so the list is copied into a hash set first. Searching
    // the list itself would read it from the start for each place.
    const std::unordered_set<int> filled(game.listSuJibAttain_Item.begin(), game.listSuJibAttain_Item.end());
    game.listSuJibAttain.Clear();
    for (const auto& [index, set] : Sets())
        if (std::ranges::all_of(set->List_SuJibItem, [&](int place) { return filled.contains(place); }))
            game.listSuJibAttain.Add(index);
    // Both calls get no arguments, so they follow the rebuilding of the list.
    Registrable::Update();
    Game().AllBuffCheck();
}

void GrowthPackets::ReceiveSuJibRegist(const SP_SuJibRegist& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // The answer doesn't name what was asked for, a whole set or one place of a set, so the request has kept that.
    const int asked = Game().networkMain->askedCollection;
    // The kept number has two meanings: the index of a set for All, and the index of a place for
    // One. The type has to be read before it is used, and other types change nothing.
    if (packet.iType == BookEntry::All) RegisterSet(asked, packet);
    if (packet.iType == BookEntry::One) RegisterPlace(asked);
}

void GrowthPackets::SujibItemReward(const _TextData_SuJibInfo& set) {
    // RewardIfComplete sends each set here that doesn't give stats, so sets that give no items
    // either are sorted out at this point.
    if (set.iSujib_RewardType != set.GivesItems) return;
    UIManager::instance->ConfirmWin_Reward({._strMainTitle = Words("UI.ITEM_SUJIB.REGIST_SUCCESS"),
                                            ._strSubTitle = Words("UI.ITEM_SUJIB.REGIST_SUCCESS_CONTENT"),
                                            .Things = RewardThings::OfPairs(set.dicSuJib_Reward)});
}

// --- Guardians and transformations

void GrowthPackets::SetSinSuSuJibAttain() {
    GameMain& game = Game();
    // The list depends on the guardians held at this moment, so the guardians have to be stored
    // before this is called.
    FindAttained(game.listSinSu_SuJibAttain, TextDataHolder::GetTextData_SinSuCollectionInfo(), game.dicSinSu_HoldData);
}

void GrowthPackets::SetTransformSuJibAttain() {
    GameMain& game = Game();
    FindAttained(game.listTransform_SuJibAttain, TextDataHolder::GetTextData_TransformCollectionInfo(),
                 game.dicTransform_HoldData);
}

void GrowthPackets::AddSinSuSuJibAttain(int i32AddIndex) {
    // The name is passed as text so that a warning in the shared function tells which of the two
    // callers it came from.
    Attain(Game().listSinSu_SuJibAttain, i32AddIndex, TextDataHolder::GetTextData_SinSuCollectionInfo(),
           "AddSinSuSuJibAttain", enum_StatRewardType::SinsuSujib);
}

void GrowthPackets::AddTransformSuJibAttain(int i32AddIndex) {
    Attain(Game().listTransform_SuJibAttain, i32AddIndex, TextDataHolder::GetTextData_TransformCollectionInfo(),
           "AddTransformSuJibAttain", enum_StatRewardType::TransformSujib);
}

static const Receives<&GrowthPackets::ReceiveSuJibList, &GrowthPackets::ReceiveSuJibRegist> collectionsMessages;
