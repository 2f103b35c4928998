// Repeats engraving, or changing the slots, until the player has what he wants.
#include "ui/stones/Control_Emblem_Equip.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

// Repeats engraving or changing slots through the one AutoMode in `automatic`. Each way first asks
// the player what he wants, then builds two steps: Next judges the item and decides whether to go
// on, and Send makes a try. StartAuto adds what both ways share and starts them. The wishes are
// copied into Next at the start, while the item is looked up at each call, so that the judgement
// rests on its present slots.
void Control_Emblem_Equip::OnClickAutoEquipButton() {
    AskIfWorse([this] { AskAutoEquip(); });
}
void Control_Emblem_Equip::AskAutoEquip() {
    // The stats, the name and the count below all belong to the chosen emblem, so without one
    // there is nothing to ask.
    if (!curSelectTypeEmblem) return;
    // These filters are members and outlive the dialog; without this, the tick of the last time
    // would still be set.
    for (const auto& filter : additionalStatFilters) filter->filterType = FilterType::NotCheck;
    StatDatas stats;
    // One entry for each stat the emblem can give, whatever the number of its values. All are
    // ticked at first.
    for (const auto& [stat, values] : statValueDict)
        stats.Add(std::make_shared<StatData>(StatData{stat, TextData_ItemInfo::GetStatData(stat), FilterType::Check}));
    const std::string cost =
        UICon_Confirm_EmblemSlotChange::CostOfTry(curSelectTypeEmblem->strName, PiecesInText(1),
                                                  PiecesInText(Game().GetEmblemCount(curSelectTypeEmblem->iIndex)));
    StatFilterSettingInfo settings(stats, {this, &Control_Emblem_Equip::TryStartAutoEquip}, nullptr,
                                   Words("Control_Emblem_Equip.OnClickAutoEquipButton.251.13") + "\n" + cost);
    // The entries are shared pointers, so a tick set through the settings is seen in
    // additionalStatFilters when TryStartAutoEquip reads it.
    settings.additionalOptionDatas = additionalStatFilters;
    settings.needsTick = true;
    settings.saveButtonStr = Words("Control_Emblem_Equip.OnClickAutoEquipButton.254.37");
    settings.titleStr = Words("Control_Emblem_Equip.OnClickAutoEquipButton.255.32");
    UIManager::instance->Confirm_StatFilter(settings);
}
// Whether the player has ticked the stat of this option. onlyBest: it must also have the best value of that stat.
static bool IsWanted(const _TextData_EmblemOption& drawn, const _TextData_Emblem& emblem, const StatDatas& ticks,
                     bool onlyBest) {
    // Stays 0 unless the best value is asked for. If the pool has 3, 5 and 8 for the drawn stat,
    // onlyBest raises it to 8 and a drawn 5 is not enough. Values of other stats do not count.
    int least = 0;
    const auto* pool = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblemOptionPool.Find(emblem.iOptionGroup);
    if (pool && onlyBest)
        for (const _TextData_EmblemOption* option : *pool)
            if (option->iMainOption == drawn.iMainOption) least = std::max(least, option->iValue);
    return drawn.iValue >= least && std::any_of(ticks.begin(), ticks.end(), [&](const auto& stat) {
               return stat->statIdx == drawn.iMainOption && stat->filterType == FilterType::Check;
           });
}
// False means that no stat was ticked and nothing has started. The tick for the highest values
// does not count as a stat.
bool Control_Emblem_Equip::TryStartAutoEquip(const StatDatas& statDatas) {
    if (std::none_of(statDatas.begin(), statDatas.end(),
                     [](const auto& stat) { return stat->filterType == FilterType::Check; })) {
        ToastWords("Control_Emblem_Equip.TryStartAutoEquip.274.60");
        return false;
    }
    const bool onlyBest = additionalStatFilters[0]->filterType == FilterType::Check;
    const auto next = [this, statDatas, onlyBest, emblem = curSelectTypeEmblem]() -> AutoMode::Verdict {
        const Item item = Selected();
        const _TextData_EmblemOption* drawn = item ? item->_ItemInfo_New.GetOptionInfo(curSelectSlotIdx) : nullptr;
        // Without an item, or without an option in the slot, there is nothing to judge, and the
        // repetition ends without a message.
        if (!drawn) return AutoMode::End();
        // Asked before the count: the last emblem may have brought the wanted option, and that
        // must end as a success, not with the message that none are left.
        if (IsWanted(*drawn, *emblem, statDatas, onlyBest))
            return AutoMode::End(Words("Control_Emblem_Equip.CoAutoEquip.327.68"), true);
        if (Game().GetEmblemCount(emblem->iIndex) == 0)
            return AutoMode::End(Words("Control_Emblem_Equip.CoAutoEquip.334.64"));
        return AutoMode::GoOn();
    };
    StartAuto(Words("Control_Emblem_Equip.TryStartAutoEquip.279.32"),
              {.Next = next, .Send = [this] { Engrave(); }, .AsksLater = true});
    return true;
}

void Control_Emblem_Equip::StartAuto(const std::string& cancelText, AutoMode::Steps steps) {
    Text_AutoCancle->SetText(cancelText);
    // Pause and Ended are set here for both ways, so whatever a caller puts there is overwritten.
    steps.Pause = autoInterval;
    steps.Ended = [this] { RefreshUI(); };
    automatic.Start(*this, std::move(steps));
    // Must come after Start, because RefreshLockUI shows the lock only while `automatic` is
    // running. Ended refreshes again to take it away.
    RefreshUI();
}
void Control_Emblem_Equip::OnClickAutoCancle() {
    automatic.Abort();
}

void Control_Emblem_Equip::OnClickAutoChangeButton() {
    // Checked before the dialog, so that nobody chooses shapes he cannot pay for. Next checks
    // again, as the means may run out on the way.
    if (!hasChangeCostItem()) return ToastWords(CantPayChange);
    confirmSlotChange->Open([this](const Array<int, EmblemShapes>& wanted) { StartAutoChange(wanted); }, Selected());
}
void Control_Emblem_Equip::StartAutoChange(const Array<int, EmblemShapes>& selected) {
    const auto next = [this, selected]() -> AutoMode::Verdict {
        const Item item = Selected();
        if (!item) return AutoMode::End();
        // Counts the item's slots by shape, shape 1 in open[0]. Closed slots and values outside
        // the range are not counted.
        Array<int, EmblemShapes> open;
        for (int slot = 0; slot < EmblemSlots; ++slot)
            if (const int shape = ToInt(item->_ItemInfo_New.GetEmblemShape(slot)); shape >= 1 && shape <= EmblemShapes)
                ++open[shape - 1];
        bool isDone = true;
        // Only the numbers matter, not which slot has which shape, and more than wanted is fine.
        // If two of shape 1 are wanted, selected[0] is 2, and any two slots of that shape fulfil
        // it. If nothing is wanted, it is fulfilled at once.
        for (int shape = 0; shape < EmblemShapes; ++shape) isDone &= open[shape] >= selected[shape];
        // Comes before the question of payment, so that a success paid for with the last means is
        // still reported as one.
        if (isDone) return AutoMode::End(Words("Control_Emblem_Equip.CoAutoChange.400.64"), true);
        return hasChangeCostItem() ? AutoMode::GoOn() : AutoMode::End(Words(CantPayChange));
    };
    StartAuto(Words("Control_Emblem_Equip.StartAutoChange.351.32"), {.Next = next, .Send = [this] { ChangeSlots(); }});
}
