// Gems on their pages, and the emblems engraved into items.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "ui/stones/Control_Emblem_Succession.h"
#include "ui/stones/Control_Emblem_Synthesis.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/stones/UICon_Emblem.h"
#include "ui/stones/UICon_Gem.h"

namespace {
// Changes the existing record instead of replacing it, so whoever holds it sees the new values. An
// item that isn't in the inventory is ignored.
void Rewrite(const ItemInfo_New& wire) {
    if (const auto held = Game().inventoryItems_New.Get(wire.i64unique)) held->Copy(ItemLiveData_New(wire));
}

// Tells each gem that is in use its page and its place there.
void MarkPlaced() {
    // This only sets marks and never removes any; a caller that takes gems off their pages must
    // reset them first, as ReceiveGemEquip does.
    GameMain& game = Game();
    for (int page = 0; page < game.GemPageUniques.Count(); ++page)
        for (int slot = 0; slot < game.GemPageUniques[page].Count(); ++slot) {
            // 0 stands for an empty slot. Pages and slots count from 0.
            const int64_t unique = game.GemPageUniques[page][slot];
            if (const auto gem = unique != 0 ? game.GetGemData(unique) : nullptr) gem->SetEquippedPage(page, slot);
        }
}
} // namespace

// --- Emblems

void ItemPackets::ReceiveEmblemList(const SP_EMBLEM_LIST& packet) {
    // The message replaces the whole list, so emblems that it doesn't name disappear. Entries with
    // index 0 are empty and are skipped.
    Game().Dic_EmblemData.Clear();
    for (const stEmblem& emblem : packet._EmblemDataList)
        if (emblem.i32EmblemIndex != 0) Game().Dic_EmblemData.Set(emblem.i32EmblemIndex, emblem.i32EmblemCount);
    News::Tell(Refresh::Emblems);
}

// The count replaces the old one. No notice is sent from here, unlike after the full list.
void ItemPackets::ReceiveEmblem(const SP_EMBLEM& packet) {
    Game().Dic_EmblemData.Set(packet.i32EmblemIndex, packet.i32EmblemCount);
}

void ItemPackets::ReceiveEmblemSlotOpen(const SP_EMBLEM_SLOT_OPEN& packet) {
    if (TellIfRefused(packet.i16Result)) return;
    Rewrite(packet.stIteminfo);
    News::Tell(Refresh::Emblems);
}

void ItemPackets::ReceiveEmblemOptionGacha(const SP_EMBLEM_OPTION_GACHA& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // Both the count of the emblem and the item are stored before the notice, so a display that
    // refreshes finds them in agreement.
    Game().Dic_EmblemData.Set(packet.i32EmblemIndex, packet.i32EmblemCount);
    Rewrite(packet.stIteminfo);
    News::Tell(Refresh::Emblems);
}

void ItemPackets::ReceiveEmblemCombine(const SP_EMBLEM_COMBINE& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // The result only goes to the panel; the counts of emblems aren't touched here.
    if (const auto panel = PartOf<Control_Emblem_Synthesis>(enum_UICon::UICon_Emblem))
        panel->SynthesisNetworkResult(packet);
}

void ItemPackets::ReceiveEmblemSuccession(const SP_EMBLEM_SUCCESSION& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // Done before looking for the window, so the item is right even if the player has closed it.
    Rewrite(packet.stIteminfo);
    const auto window = Visible<UICon_Emblem>(enum_UICon::UICon_Emblem);
    const auto panel = window ? window->GetSuccessionCon() : nullptr;
    // The window can be visible while this panel is not, so the panel is checked separately.
    if (panel && panel->Object().ActiveInHierarchy()) panel->SuccessionResult(packet);
}

// --- Gems

void ItemPackets::ReceiveGemGet(const SP_GEM_GET& packet) {
    // The set keeps an id once, even if the gem is reported twice. ReceiveGemList later drops ids
    // that its list doesn't contain.
    Game().GemBadgeSet.insert(packet.i64GemUnique);
    News::Tell(Refresh::NewGems);
}

void ItemPackets::ReceiveGemList(const SP_GEM_LIST& packet) {
    GameMain& game = Game();
    game.dic_gemData.Clear();
    for (const stGem& gem : packet.stGemList) {
        const int64_t unique = gem._i64Unique;
        if (unique == 0) continue;
        // Of two gems with the same id, the first is kept and the second is only logged.
        if (game.dic_gemData.Contains(unique))
            Log::Error("경옥 {} 유니크 겹쳤습니다.", unique);
        else
            game.dic_gemData.Add(unique, std::make_shared<GemData>(gem));
    }
    // The GemData objects are all new and don't know their places yet, so these are restored from
    // GemPageUniques.
    MarkPlaced();
    // Drops the marks of gems that are gone: with marks on 5 and 8 and only 8 in the list, 8
    // remains.
    std::erase_if(game.GemBadgeSet, [&](int64_t unique) { return !game.dic_gemData.Contains(unique); });
    News::Tell(Refresh::NewGems);
    News::Tell(Refresh::Gems);
    // Comes last, so an automatic synthesis that goes on from here works with the complete new
    // list.
    UICon_Confirm_AutoGemSynthesis::TryAutoSynthesis();
}

void ItemPackets::ReceiveGemEquip(const SP_GEM_EQUIP& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    GameMain& game = Game();
    // 0 is a valid page and slot, so a gem that isn't placed needs a value outside the range.
    constexpr int Nowhere = -1;
    // All gems are reset before the new pages are marked. Otherwise a gem that was taken off would
    // keep its old place.
    for (const auto& [unique, gem] : game.dic_gemData) gem->SetEquippedPage(Nowhere, Nowhere);
    game.GemPageUniques.Clear();
    // The order in the message gives the page number that MarkPlaced hands to the gems.
    for (const stGemEquipSlot& page : packet.stEquipList)
        game.GemPageUniques.Add(List<int64_t>(page._i64EquipUnique.begin(), page._i64EquipUnique.end()));
    MarkPlaced();
    News::Tell(Refresh::Gems);
}

void ItemPackets::ReceiveGemCombine(const SP_GEM_COMBINE& packet) {
    if (TellIfRefused(packet.i32Result))
        UICon_Confirm_AutoGemSynthesis::End(); // also if the player has joined these gems by hand
    else if (packet.i32Type != CP_GEM_COMBINE::ByHand)
        UICon_Confirm_AutoGemSynthesis::HandleResult(ListOf(packet.i32CombineList));
    else if (const auto panel = PartOf<Control_Gem_Synthesis>(enum_UICon::UICon_Gem))
        panel->SynthesisNetworkResult(packet);
}

void ItemPackets::ReceiveGemLock(const SP_GEM_LOCK& packet) {
    // Only a refusal is told; after a success there is nothing to store here.
    TellIfRefused(packet.i32Result);
}

static const Receives<&ItemPackets::ReceiveEmblemList, &ItemPackets::ReceiveEmblem, &ItemPackets::ReceiveEmblemSlotOpen,
                      &ItemPackets::ReceiveEmblemOptionGacha, &ItemPackets::ReceiveEmblemCombine,
                      &ItemPackets::ReceiveEmblemSuccession, &ItemPackets::ReceiveGemGet, &ItemPackets::ReceiveGemList,
                      &ItemPackets::ReceiveGemEquip, &ItemPackets::ReceiveGemCombine, &ItemPackets::ReceiveGemLock>
    gemsMessages;
