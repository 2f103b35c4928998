/*
 * Writes the details of the chosen guardian or transform and carries out the presses of its
 * buttons. SetStatText hides the blocks for divine nature and awakening, fills them again for one
 * that the player holds, and then writes its own stats, compared where possible with the one in
 * use. The buttons and the refreshes share _iSelectSinsuIndex, where 0 means that none is chosen.
 * What differs between guardians and transforms comes from `ways` and from virtual functions.
 * After a change, UpdateListItem and UseChanged renew the list and the look, but only while the
 * info page is open.
 */
#include "ui/growth/guardians/SpiritInfo.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UICheckBox.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritEngrave.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(SpiritInfo, UICon,
          FIELDS(Text_SubTab, SubTab, SubTabSelected, _ObjArr_SubTap_Badge, _InfinitScroll, _FilterBox, FilterCon,
                 _Obj_None_ListItem, Text_Eff, _Text_SinsungEff, _Text_AwakenEff, _SinsungEffCon, _AwakenEffCon,
                 _ScrollStat, Text_Note, Button_Awaken, Button_Sinsung, Button_Engrave),
          ACTIONS(ClickSubTab, ClickFilter, ClickSinsung, ClickEngrave, ClickAwaken))

namespace {
using Stats = StatFuntion::Stats;

Stats ToStats(const Dictionary<int, int>& values) {
    Stats stats;
    for (const auto& [stat, value] : values) stats.Add(stat, Item_GetStr_Diff(stat, value, 0));
    return stats;
}
} // namespace

// Works only while this panel lies below a SpiritWindow in the scene.
SpiritWindow& SpiritInfo::Window() const {
    return *Object().GetComponentInParent<SpiritWindow>();
}

// --- What it gives

void SpiritInfo::SetStatText(int NewIndex) {
    // Index 0 leaves the texts of the last one as they are, while an index that the tables don't
    // have replaces them with the text of NothingKey.
    if (NewIndex == 0) return;
    // ShowGrown only ever shows blocks, so those of the one chosen before must be hidden first.
    HideGrown();
    const auto chosen = ways.All.Find(NewIndex);
    if (!chosen) return Text_Eff->SetText(GameMain::GetAutoTranslate(ways.NothingKey));
    if (const auto held = ways.All.Held(chosen->Index)) ShowGrown(*held, chosen->Index);
    Text_Eff->SetText(OwnStats(*chosen));
    // The texts above can change the height of the content, so it is laid out again after they are
    // all written.
    if (_ScrollStat) _ScrollStat->Content->RebuildNow();
}
void SpiritInfo::HideGrown() {
    for (const Ref<SceneObject>& block : {_SinsungEffCon, _AwakenEffCon}) ShowPart(block, false);
    for (const Ref<Text>& label : {_Text_SinsungEff, _Text_AwakenEff}) ShowPart(label, false);
}
// There are three cases: a plain one is listed as it is; otherwise it is compared with the one in
// use; and if none is in use, its stats are listed as changes. The one in use itself is compared
// with itself.
std::string SpiritInfo::OwnStats(const Spirit& chosen) const {
    const auto statsOf = [](const Spirit& spirit) {
        return TextData_SinSuInfo::Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(spirit.Effects);
    };
    const auto now = ways.All.Find(ways.All.InUse());
    const bool isPlain = IsPlain(chosen.Index);
    const auto type = isPlain ? StatFuntion::Plain : StatFuntion::AsChange;
    const Stats after = statsOf(chosen);
    return Join(now && !isPlain ? StatFuntion::MakeStr_Item_Info_Compare(statsOf(*now), after)
                                : StatFuntion::MakeStr_Item_Info_Single(type, after),
                "\n");
}
void SpiritInfo::ShowGrown(const HeldSpirit& chosen, int index) {
    const int usedIndex = ways.All.InUse();
    // Stays empty if none is in use or the player doesn't hold it; its nature then counts as empty
    // and its step as 0.
    const auto used = ways.All.Find(usedIndex) ? ways.All.Held(usedIndex) : std::nullopt;
    const Dictionary<int, int> usedNature = used ? used->Nature : Dictionary<int, int>();
    // One side with a nature is enough. If only the one in use has it, the block shows what the
    // player would lose by changing.
    if (!chosen.Nature.Empty() || !usedNature.Empty())
        CompareBlock(_SinsungEffCon, _Text_SinsungEff, usedNature, chosen.Nature);
    const int usedStep = used ? used->Step : 0;
    // With step 0 for the chosen one and 2 for the one in use the block is still shown; only when
    // both are 0 does it stay hidden, as HideGrown left it.
    if (chosen.Step == 0 && usedStep == 0) return;
    const auto statsOf = [kind = ToInt(ways.Awakening)](int spirit, int step) {
        return TextDataHolder::GetTextData_AwakeningInfo().GetAwakenStat(kind, spirit, step);
    };
    CompareBlock(_AwakenEffCon, _Text_AwakenEff, statsOf(usedIndex, usedStep), statsOf(index, chosen.Step));
}

// Compares the stats of the chosen one with those of the one in use. If none is in use, it lists them alone.
void SpiritInfo::CompareBlock(const Ref<SceneObject>& block, const Ref<Text>& label, const Dictionary<int, int>& used,
                              const Dictionary<int, int>& chosen) {
    // HideGrown hides the block and its label separately, so both have to be shown again.
    ShowPart(block, true);
    ShowPart(label, true);
    const Stats after = ToStats(chosen);
    label->SetText(Join(ways.All.Find(ways.All.InUse())
                            ? StatFuntion::MakeStr_Item_Info_Compare(ToStats(used), after)
                            : StatFuntion::MakeStr_Item_Info_Single(StatFuntion::AsChange, after),
                        "\n"));
}

void SpiritInfo::ShowNote(const char* key) {
    WriteNote(key ? Words(key) : "");
}
// An empty text hides the label and leaves its old words in it, so the label must be shown again
// with the next text.
void SpiritInfo::WriteNote(const std::string& text) {
    ShowPart(Text_Note, !text.empty());
    if (!text.empty()) Text_Note->SetText(text);
}

// The deeds whose reward is a paper that gives this one, each on a line of its own.
static std::string DeedsFor(int spirit, ItemDetailType paper) {
    // Goes through the whole item table. Each deed begins with a line break, so the result can be
    // put straight behind a note, and without any deed the note stays unchanged.
    std::string deeds;
    for (const auto& [index, item] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (item->iItem_DetailType == ToInt(paper) && item->iSpecialIndex == spirit && !item->strItem_Deed.empty())
            deeds += "\n" + item->NameInText() + ": " + item->GetDeed();
    return deeds;
}
void SpiritInfo::TellWhereFrom(const Spirit& spirit, const char* usual, ItemDetailType paper) {
    // While it waits among the draws to be kept, only that is told, without a source or deeds.
    if (Window().Redraws().Has(spirit.Index)) return ShowNote("UI.SPIRIT.NOTE.WAITS");
    // The words for a sold one replace the usual ones, but the deeds follow in both cases.
    WriteNote(Words(spirit.IsSold() ? "UI.SPIRIT.NOTE.SOLD" : usual) + DeedsFor(spirit.Index, paper));
}

// --- What it can do

void SpiritInfo::ReClickListItem() {
    if (_iSelectSinsuIndex == 0) return;
    // The chosen one may be scrolled out of view and have no row; its details are then shown
    // directly, without a click on a row.
    if (const Ref<SpiritRow> row = RowOf(_iSelectSinsuIndex))
        ClickListItem(row);
    else
        ShowDetails(_iSelectSinsuIndex);
}

void SpiritInfo::ClickSinsung() {
    if (_iSelectSinsuIndex > 0) UIManager::instance->ConfirmWin_Sinsung(ways.Nature, _iSelectSinsuIndex);
}

void SpiritInfo::ClickEngrave() {
    SceneObject& window = Window().Object();
    // A panel that the window already holds is used again; one is made from the layout only if
    // there is none.
    auto panel = window.GetComponentInChildren<SpiritEngrave>(true);
    if (!panel) panel = Templates::Make<SpiritEngrave>(ways.Engraving, &window);
    panel->Open_TransformIndex(_iSelectSinsuIndex);
}
void SpiritInfo::SetEngraveAndNature(bool on) {
    SetUsable(Button_Engrave, on);
    SetUsable(Button_Sinsung, on);
}

void SpiritInfo::ClickAwaken() {
    UIManager::instance->Confirm_AwakenUICon(ToInt(ways.Awakening), _iSelectSinsuIndex);
}
void SpiritInfo::UpdateListItem(int index) {
    if (Window().CurrentPage() != Page::Info) return; // the other pages don't show this
    // The icon is set again so that its stars show the new step; a row out of view has nothing to
    // renew.
    if (const Ref<SpiritRow> row = RowOf(index)) row->Icon().SetIcon(index);
    if (index == _iSelectSinsuIndex) ReClickListItem();
    Window().AppearanceCon->AwakenResult(index);
}

void SpiritInfo::UseChanged() {
    if (Window().CurrentPage() != Page::Info) return; // the other pages don't show this, either
    UpdateList();
    Window().AppearanceCon->SetCurrentSkinInfo(); // without a worn look, the one in use shows its own
}

void SpiritInfo::ShowAwakenButton(const Spirit& spirit) {
    const auto held = ways.All.Held(spirit.Index);
    // The order of the tests matters, as the step can only be read from one that is held. With 5
    // awakenings, step 4 leaves the button usable and step 5 gives the reason that it is fully
    // awake.
    SetUsableUnless(Button_Awaken, !held                                     ? "UI.SPIRIT.WHY.NOT_HELD"
                                   : held->Step >= spirit.Awakenings.Count() ? "UI.SPIRIT.WHY.AWAKE"
                                                                             : nullptr);
}
