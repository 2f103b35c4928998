/*
 * Runs the window of guardians: switches its tabs, builds the list and shows what the chosen
 * guardian gives. A change of tab first stores CurMainTab and CurSinSuClass, then shows the
 * fitting parts and fills them; the list, the dots and the clicks all depend on these two values.
 * SetDetailInfo stores the choice in iClickedSinSuID, from which the buttons and the panels opened
 * over the list work. News about guardians and changes in the bag refresh the window while it is
 * open.
 */
#include "ui/older/guardians/SinSuUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/class_SinSuEff.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuCollections.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSungContainer.h"

COMPONENT(ListItem_SinSu, Component, FIELDS(SinSuIcon, Text_Cnt, Image_Badge, Image_InActive), ACTIONS(ClickListItem))
COMPONENT(SinSuUIContainer, Component,
          FIELDS(TitleContainer, GradeTabCon, SinSuListCon, SinSuInfoCon, ListItem_SinSu, Text_SinSuName, Text_SinSuEff,
                 Text_SinSeongEff, Text_SinSuBuJeogCnt, RectTransform_Detail, SinSuIcon, Button_Type1_SinSung_Buyeo,
                 Button_Type1_QuickRegist, Button_Type1_Summon, Image_Selected, Checkmark_Main, Checkmark_Inner,
                 Image_Badge_SinSuTab, Image_Badge_CollectionTab, Image_Badge_ConfirmationTab,
                 Image_Badge_SinSu_GradeTab, QuickRegistCon_, SinSuCombineCon, SinSuSuJibContainer, OwnSinSuSuJibCon,
                 SinSungContainer, m_SinSuConfirmation),
          ACTIONS(Open, Close, CallUIAllOff, ClickMainTab, ClickInnerTab, ClickSummon, ClickQuickRegist, ClickOwnSuJib,
                  ClickSinSungBuyeo))

static const bool guardiansFollowItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    if (IsShown(windows.SinSuUIContainer_)) windows.SinSuUIContainer_->ItemUpdate();
});
static const bool olderListFollows = News::Hears(Refresh::Guardians, [] {
    if (const auto window = SinSuUIContainer::Opened()) window->UpdateList();
});

namespace {
using enum SinSuMainTab;

// The entries of that list, each of which has a red dot. Empty while there is no BadgeManager.
const List<int>& Marked(List<int> BadgeManager::*list) {
    // The function returns a reference, so the empty list must outlive the call; hence it is
    // static.
    static const List<int> nothing;
    const Ref<BadgeManager> badges = OlderBadges();
    return badges ? (*badges).*list : nothing;
}
} // namespace

SinSuUIContainer::SinSuUIContainer() : Component(Steps::None), CurMainTab(SinSu), CurSinSuClass(SinSuClass::All) {}

// Grades count from 1 and tabs from 0: grade 1 gives Normal and grade 6 gives Legend. Grade 0, or
// 7 and above, gives All.
SinSuClass SinSuUIContainer::ClassOf(int grade) {
    return grade >= 1 && grade <= ToInt(SinSuClass::All) ? static_cast<SinSuClass>(grade - 1) : SinSuClass::All;
}
// All gives 7, which ClassOf turns back into All.
int SinSuUIContainer::GradeOf(SinSuClass tab) {
    return ToInt(tab) + 1;
}
std::string SinSuUIContainer::NameOf(const Spirit& spirit) {
    return InGradeColor(spirit.Grade, spirit.Name);
}
std::string SinSuUIContainer::EffectsOf(const Spirit& spirit) {
    List<std::string> lines;
    for (const class_SinSuEff& effect : spirit.Effects)
        lines.Add(TextData_ItemInfo::GetStatData(effect.iStat, effect.iVer));
    return Join(lines, "\n");
}

// --- Opening and closing

Ref<SinSuUIContainer> SinSuUIContainer::Opened() {
    return OpenedOlder(&PlayUIManager::SinSuUIContainer_);
}

void SinSuUIContainer::Open(int sid) {
    // Both flags start as false; ShowMainTab then sets the one for each of these two tabs that is
    // visited, so they add up until the window is opened again.
    if (const Ref<BadgeManager> badges = OlderBadges()) badges->bSinSuTab = badges->bSinSuCollectionTab = false;
    if (const auto shortcuts = OpenedOlder(&PlayUIManager::SinSuQuickUIContainer_)) shortcuts->Close();
    LendTopBar(TitleContainer);
    // Must come after the bar is lent: for an unknown sid ShowMainTab calls Close, which takes the
    // bar back. The other way round, a closed window would keep it.
    ShowMainTab(SinSu, sid);
}

void SinSuUIContainer::Close() {
    if (const Ref<BadgeManager> badges = OlderBadges()) badges->SinSuUIOff();
    LendTopBar(nullptr);
    // The next visit to that tab asks for the list again, so nothing is lost.
    m_SinSuConfirmation->Forget();
    UICon::GoOutOfView(Object());
}

// --- Tabs

void SinSuUIContainer::ShowMainTab(SinSuMainTab tab, int sid) {
    CurMainTab = tab;
    PaintTabs(Checkmark_Main, ToInt(tab));
    if (CurMainTab == Confirmation) return ShowConfirmation();
    // ShowParts doesn't deal with this page, so it is hidden here for all other tabs.
    m_SinSuConfirmation->Close();
    // A given guardian opens the tab of its grade, so that the list contains it: one of grade 3
    // leads to High. An unknown one closes the whole window instead.
    SinSuClass shown = SinSuClass::All;
    if (sid != 0) {
        const auto spirit = Spirits::Guardians().Find(sid);
        if (!spirit) return Close();
        shown = ClassOf(spirit->Grade);
    }
    ShowInnerTab(shown, sid);
    if (const Ref<BadgeManager> badges = OlderBadges()) {
        badges->bSinSuTab |= CurMainTab == SinSu;
        badges->bSinSuCollectionTab |= CurMainTab == Collection;
    }
    ShowDots();
}

// Shows what belongs to the main tab, and closes what lies over it.
void SinSuUIContainer::ShowParts() {
    ShowPart(OwnSinSuSuJibCon, false);
    ShowPart(SinSungContainer, false);
    ShowPart(QuickRegistCon_, false);
    ShowPart(GradeTabCon, CurMainTab != Confirmation);
    ShowPart(SinSuListCon, CurMainTab == SinSu || CurMainTab == Combine);
    ShowPart(SinSuInfoCon, CurMainTab == SinSu);
    ShowPart(SinSuCombineCon, CurMainTab == Combine);
    ShowPart(SinSuSuJibContainer, CurMainTab == Collection);
}

// All guardians of this tab are seen at once, so their dots go out.
void SinSuUIContainer::ShowConfirmation() {
    // Has to come before ShowDots, which reads the badge lists again.
    if (const Ref<BadgeManager> badges = OlderBadges()) badges->ChoicesSeen(OlderDot::Beasts);
    ShowDots();
    ShowParts();
    m_SinSuConfirmation->Open();
    iClickedSinSuID = 0;
    MoveMark(Image_Selected, nullptr, &Object());
}

void SinSuUIContainer::ShowDots() {
    ShowPart(Image_Badge_SinSuTab, !Marked(&BadgeManager::list_Badge_SinSuID).Empty());
    ShowPart(Image_Badge_CollectionTab, !Marked(&BadgeManager::list_Badge_SinSuCollectionID).Empty());
    ShowPart(Image_Badge_ConfirmationTab, !Marked(&BadgeManager::list_Badge_SinSuRedrawID).Empty());
    // Only the list and the collections put grades in here; on the other main tabs the dots of all
    // grades go out. Ids without a matching table row are skipped.
    std::set<SinSuClass> grades;
    if (CurMainTab == Collection)
        for (int index : Marked(&BadgeManager::list_Badge_SinSuCollectionID))
            if (const SpiritSet* set = TextDataHolder::GetTextData_SinSuCollectionInfo().Rows.Get(index))
                grades.insert(ClassOf(set->Grade));
    if (CurMainTab == SinSu)
        for (int index : Marked(&BadgeManager::list_Badge_SinSuID))
            if (const auto spirit = Spirits::Guardians().Find(index)) grades.insert(ClassOf(spirit->Grade));
    // The position in the list is the number of the tab. An entry of grade 2 lights position 1
    // only; the dot of All doesn't gather those of the other tabs, but stands for grades that
    // ClassOf puts there.
    for (int i = 0; i < Image_Badge_SinSu_GradeTab.Count(); ++i)
        ShowPart(Image_Badge_SinSu_GradeTab[i], grades.contains(SinSuClass{i}));
}

void SinSuUIContainer::ShowInnerTab(SinSuClass tab, int sid) {
    CurSinSuClass = tab;
    PaintTabs(Checkmark_Inner, ToInt(tab));
    ShowParts();
    if (CurMainTab == Confirmation) return;
    if (CurMainTab == Collection) return SinSuSuJibContainer->Open(CurSinSuClass);
    // The slots are emptied before the list is built, because SpareOf subtracts what is
    // registered. In the other order, guardians from the old slots would be missing from the list
    // or counted too low.
    if (CurMainTab == Combine) SinSuCombineCon->CombineListInit();
    SetSinSuList(sid);
}

// Goes through the whole change of tab, so the slots are emptied, the grade returns to All, and
// the list and dots are rebuilt from what the player has now.
void SinSuUIContainer::CombineUpdate() {
    ShowMainTab(Combine, 0);
}

// --- The list

int SinSuUIContainer::SpareOf(int guardian) const {
    const auto held = Spirits::Guardians().Held(guardian);
    if (!held) return 0;
    // With 5 to spare and 4 of them registered, the tab for joining shows 1 while the others still
    // show 5.
    return held->Spare() - (CurMainTab == Combine ? SinSuCombineCon->Registered(guardian) : 0);
}
List<int> SinSuUIContainer::GuardiansOfTab() const {
    List<int> own, others;
    for (int index : Spirits::Guardians().All()) {
        // Find needs no test here, since the index comes from All() of the same table.
        const bool isOfGrade =
            CurSinSuClass == SinSuClass::All || ClassOf(Spirits::Guardians().Find(index)->Grade) == CurSinSuClass;
        // On the tab for joining, a kind disappears once its last spare one is registered.
        // Guardians the player doesn't have count 0 and never appear there.
        if (!isOfGrade || (CurMainTab == Combine && SpareOf(index) < 1)) continue;
        (Spirits::Guardians().Held(index) ? own : others).Add(index);
    }
    // Only the held ones are turned round; the others keep their order. If All() gives 1, 2, 3, 4
    // and the player has 2 and 4, the list reads 4, 2, 1, 3.
    own.Reverse();
    own.AddRange(others);
    return own;
}

void SinSuUIContainer::SetSinSuList(int sid) {
    // The rows are about to get other guardians, so the mark comes off first; SetDetailInfo puts
    // it on the right row again.
    MoveMark(Image_Selected, nullptr, &Object());
    const List<int> shown = GuardiansOfTab();
    ShowRows(ListItem_SinSu, shown.Count(), [&](int i, ::ListItem_SinSu& row) { SetSinSuListItem(row, shown[i]); });
    if (CurMainTab != SinSu) return;
    const int chosen = sid == 0 ? 0 : shown.IndexOf(sid);
    // Has also covers an empty list, where even position 0 doesn't exist. In that case the details
    // and iClickedSinSuID stay as they were.
    if (shown.Has(chosen)) SetDetailInfo(*ListItem_SinSu[chosen]);
}

void SinSuUIContainer::UpdateList() {
    // Passing the present choice keeps it, though its row may have moved because the list is
    // sorted by what the player has.
    if (IsShown(SinSuListCon)) SetSinSuList(iClickedSinSuID);
}

void SinSuUIContainer::SetSinSuListItem(::ListItem_SinSu& row, int guardian) {
    const bool isHeld = Spirits::Guardians().Held(guardian).has_value();
    const int spare = SpareOf(guardian);
    row.ID = guardian;
    ShowPart(row.Text_Cnt, spare >= 1);
    row.Text_Cnt->SetText(SpareText(spare));
    ShowPart(row.Image_Badge,
             isHeld && CurMainTab == SinSu && Marked(&BadgeManager::list_Badge_SinSuID).Contains(guardian));
    ShowPart(row.Image_InActive, !isHeld);
    if (CurMainTab == Combine)
        row.SinSuIcon->SetSpareIcon(guardian);
    else
        row.SinSuIcon->SetIcon(guardian);
}

void ListItem_SinSu::ClickListItem() {
    if (const auto window = Object().GetComponentInParent<SinSuUIContainer>()) window->ListItemClick(*this);
}
void SinSuUIContainer::ListItemClick(::ListItem_SinSu& row) {
    // SetDetailInfo relies on this test, as it uses the result of Find directly. The other way
    // into it, from SetSinSuList, has ids that come from the table.
    if (!Spirits::Guardians().Find(row.ID)) return;
    if (CurMainTab == Combine) SinSuCombineCon->AddCombineList(row.ID);
    if (CurMainTab == SinSu) SetDetailInfo(row);
}

// --- The chosen guardian

void SinSuUIContainer::SetDetailInfo(::ListItem_SinSu& row) {
    iClickedSinSuID = row.ID;
    MoveMark(Image_Selected, &row.Object(), &Object());
    const Spirit spirit = *Spirits::Guardians().Find(row.ID);
    const auto held = Spirits::Guardians().Held(row.ID);
    SetUsable(Button_Type1_SinSung_Buyeo, held.has_value());
    SetUsable(Button_Type1_QuickRegist, held.has_value());
    // Stricter or looser than merely having the guardian: WhyNotUse decides, the same test that
    // CallGuardian repeats before it sends anything.
    SetUsable(Button_Type1_Summon, !Spirits::Guardians().WhyNotUse(row.ID));
    Text_SinSuName->SetText(NameOf(spirit));
    Text_SinSuEff->SetText(EffectsOf(spirit));
    // One line for each value, with a break only between them. It stays empty both for a guardian
    // the player doesn't have and for one without a nature, and NoneText is shown for either.
    std::string nature;
    if (held)
        for (const auto& [stat, value] : held->Nature)
            nature += (nature.empty() ? "" : "\n") + TextData_ItemInfo::GetStatData(stat, value);
    Text_SinSeongEff->SetText(nature.empty() ? NoneText : nature);
    // Comes after the texts above, so that the layout is worked out with the new ones.
    RectTransform_Detail->RebuildNow();
    SinSuIcon->SetIcon(row.ID);
    ItemUpdate();
}
void SinSuUIContainer::ItemUpdate() {
    Text_SinSuBuJeogCnt->SetText(PiecesInText(Game().GetInvenItemCount(ToInt(MainItemIndex::SinSuSummonBujeog))));
    // The panel for natures can lie over the list, and changes in the bag reach it only through
    // here.
    if (IsShown(SinSungContainer)) SinSungContainer->ItemUpdate();
}

void SinSuUIContainer::ClickSummon() {
    CallGuardian(iClickedSinSuID);
}
void SinSuUIContainer::ClickQuickRegist() {
    if (!Spirits::Guardians().Find(iClickedSinSuID)) return;
    // The panel is shown before Open, since Open may close it again; in the other order it would
    // reappear without valid contents.
    ShowPart(QuickRegistCon_, true);
    QuickRegistCon_->Open();
}
void SinSuUIContainer::ClickOwnSuJib() {
    if (!Spirits::Guardians().Find(iClickedSinSuID)) return;
    ShowPart(OwnSinSuSuJibCon, true);
    OwnSinSuSuJibCon->Open(iClickedSinSuID);
}
void SinSuUIContainer::SinSungBuyeoOpen(uint64_t itemUnique) {
    ShowPart(SinSungContainer, true);
    // Works on the present choice, which SetSinSuList has made by itself if the window was opened
    // without a particular guardian.
    SinSungContainer->Open(iClickedSinSuID, itemUnique);
}
