/*
 * Draws an entry of the item book or of the collections wherever trades appear: in the lists of
 * the stage, in the picker and in the summary. The Init methods store what the row stands for,
 * have the derived class draw it through Show, and then set the marks. They also decide what a
 * press does by filling pressed, which ClickListItem runs. Show reads trade and ownSetter, and
 * ShowMarks reads conflicted, so these must be set before the calls.
 */
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/character/jobchange/JobChangeCon_Trades.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(ListItem_JobChange_Trade, ListItem, FIELDS(Obj_Select, Obj_Change, Obj_Filter),
          ACTIONS(ClickListItem, OnClickChange))
COMPONENT(ListItem_JobChange_ItemDogam, ListItem_JobChange_Trade,
          FIELDS(itemIcon_New, Image_GradeBg, Text_Name, Text_StatDesc), ACTIONS())
COMPONENT(ListItem_JobChange_ItemSujib, ListItem_JobChange_Trade, FIELDS(Text_Title, ListItem_Book_EachItem), ACTIONS())

void ListItem_JobChange_Trade::Init(const Ref<JobChangeCon_Trades>& stage, const Trade& shown, const Trade& other,
                                    bool isCurTab) {
    owner = stage;
    trade = shown;
    pressed = [this] { OnClickCheck(); };
    conflicted = other;
    Show(trade->changeConfirmed ? trade->CurChange() : trade->Index);
    // The button for another choice appears only if there is one: with a single entry in
    // changeList it stays hidden even after the trade is confirmed.
    ShowMarks({.CanChange = trade->changeConfirmed && trade->changeList.Count() > 1, .IsInOpenTab = isCurTab});
}
void ListItem_JobChange_Trade::InitBySelect(const Ref<UICon_Confirm_JobChange_Trade>& picker, int index, int place,
                                            const Trade& other) {
    selectOwner = picker;
    // The place goes back to the picker on a click, whereas index only says which entry to draw.
    selectIdx = place;
    pressed = [this] { OnClickSelect(); };
    conflicted = other;
    Show(index);
    ShowMarks({});
}
void ListItem_JobChange_Trade::InitByFinal(int index) {
    // Sets no action, so a row that is used only for the summary ignores presses.
    Show(index);
    ShowMarks({});
}
void ListItem_JobChange_Trade::InitByDebug(int index, const IconSetter& itemIconSetter) {
    // Must come before InitByFinal, which already draws the icon with it.
    ownSetter = itemIconSetter;
    InitByFinal(index);
}
void ListItem_JobChange_Trade::ShowMarks(const Marks& marks) {
    ShowPart(Obj_Change, marks.CanChange);
    ShowPart(Obj_Filter, conflicted != nullptr);
    ShowPart(Obj_Select, marks.IsInOpenTab);
}
void ListItem_JobChange_Trade::SelectObjActive(bool active) {
    ShowPart(Obj_Select, active);
}

void ListItem_JobChange_Trade::ClickListItem() {
    if (pressed) pressed();
}
void ListItem_JobChange_Trade::OnClickCheck() {
    // ShowRow reports a conflict only for a trade that isn't confirmed, so a confirmed one can
    // still be taken back.
    if (conflicted) return TellConflict(NoneLeft());
    owner->OnClickSelectButton(trade);
}
void ListItem_JobChange_Trade::OnClickChange() {
    owner->OnClickChangeButton(trade);
}
void ListItem_JobChange_Trade::OnClickSelect() {
    if (conflicted) return TellConflict("ListItem_JobChange_ItemDogam.OnClickSelect.121.60");
    selectOwner->OnClickSelect(selectIdx);
}
void ListItem_JobChange_Trade::TellConflict(const char* whyKey) const {
    // Names the trade that is in the way, with its old and new entry. This needs a conflicting
    // trade with a choice, which holds for those in confirmedDict. A second message then gives the
    // reason.
    GameScreen::Toast(NameOf(conflicted->Index) + Becomes + NameOf(conflicted->CurChange()) +
                      GameMain::GetAutoTranslate("ListItem_JobChange_ItemDogam.OnClickCheck.62.20"));
    ToastWords(whyKey);
}
std::string ListItem_JobChange_Trade::FormerName() const {
    // Empty unless the row has a confirmed trade, so Show can put it in front of the name in any
    // case.
    return trade && trade->changeConfirmed ? NameOf(trade->Index) + Becomes : "";
}
void ListItem_JobChange_Trade::SetIcon(const Ref<ItemIcon_New>& icon, int item, int upOrCnt) const {
    // A setter of its own replaces the usual way to fill the icon and isn't given upOrCnt.
    if (ownSetter)
        ownSetter(icon, item);
    else
        icon->SetItemIcon(item, false, upOrCnt);
    icon->_ItemMarks->HideWearMarks();
}
std::string ListItem_JobChange_Trade::NumberBefore(int index, const char* gap) const {
    return IsForDevelopers() ? fmt::format("[{}]{}", index, gap) : "";
}

// --- The item book

static const _TextData_ItemDogam& DogamEntry(int index) {
    // The index must be in the table, because the row is dereferenced at once.
    return *TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam[index];
}
std::string ListItem_JobChange_ItemDogam::NameOf(int index) const {
    // A bar in the name marks a line break. Messages need one line, so it becomes a space here,
    // while Show turns it into a real break.
    return ReplaceAll(DogamEntry(index).strItemName, "|", " ");
}
const char* ListItem_JobChange_ItemDogam::NoneLeft() const {
    return "ListItem_JobChange_ItemDogam.OnClickCheck.64.60";
}

void ListItem_JobChange_ItemDogam::SetTwoLineText(const std::string& inputText, const Ref<Text>& label) {
    // The text must be in the label before its preferred width can be measured.
    label->SetText(inputText);
    const float width = label->Rectangle().Width(), needed = label->PreferredWidth();
    // Only a text between one and two widths gains from a break. At a width of 100, one of 80 fits
    // as it is, one of 150 is split, and one of 250 is left alone because two lines wouldn't hold
    // it.
    if (needed < width || needed > 2 * width) return;
    // Breaks the line at the space nearest to the middle.
    std::u16string text = ToUtf16(inputText);
    // In "Attack Speed +5" the middle is 7 and the spaces are at 6 and 12, so the break replaces
    // the one at 6. Of two equally near spaces the first wins. UTF-16 keeps letters outside ASCII
    // from shifting the middle as their bytes in UTF-8 would.
    int middle = static_cast<int>(text.size()) / 2, nearest = -1;
    for (int i = 0; i < static_cast<int>(text.size()); ++i)
        if (text[i] == u' ' && (nearest < 0 || std::abs(middle - i) < std::abs(middle - nearest))) nearest = i;
    // Without a space there is no place to break, and the label keeps the text set above.
    if (nearest < 0) return;
    text[nearest] = u'\n';
    label->SetText(ToUtf8(text));
}
void ListItem_JobChange_ItemDogam::Show(int index) {
    const _TextData_ItemDogam& entry = DogamEntry(index);
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(entry.iItemIndex);
    const int rank = item ? item->iItem_ItemRank : 0;
    // Ranks start at 1 and the backgrounds at 0, so rank 3 shows the one at place 2. An unknown
    // item has rank 0 and shows none.
    for (int i = 0; i < Image_GradeBg.Count(); ++i) ShowPart(Image_GradeBg[i], rank == i + 1);
    SetIcon(itemIcon_New, entry.iItemIndex);
    // The row itself takes the presses.
    if (itemIcon_New->Button_Base) itemIcon_New->Button_Base->SetEnabled(false);
    // The image of the button could still catch touches after the button is disabled, so it has to
    // let them through too.
    if (const auto surface = itemIcon_New->Button_Base ? itemIcon_New->Button_Base->GetComponent<Image>() : nullptr)
        surface->TakesTouches = false;

    constexpr float OnOneLine = 4, OnTwoLines = 16;
    // Only a break in the entry's own name moves the label; the number and the former name don't
    // count.
    const bool hasBreak = entry.strItemName.find('|') != std::string::npos;
    RectTransform& place = Text_Name->Rectangle();
    place.SetAnchoredPosition({place.AnchoredPosition().X, hasBreak ? OnTwoLines : OnOneLine});
    Text_Name->SetText(NumberBefore(index, "\n") + FormerName() + TextData_ItemInfo::GetItemHexColorCodes(rank) +
                       ReplaceAll(entry.strItemName, "|", "\n") + "</color>");
    SetTwoLineText(TextData_ItemInfo::GetStatData(entry.iAbility, entry.iStat), Text_StatDesc);
}

// --- The collections

static const _TextData_SuJibInfo& SujibSet(int index) {
    // As with the item book, the index must exist in the table.
    return *TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo[index];
}
std::string ListItem_JobChange_ItemSujib::NameOf(int index) const {
    return ReplaceAll(SujibSet(index).strSuJib_Name, "|", " ");
}
const char* ListItem_JobChange_ItemSujib::NoneLeft() const {
    return "ListItem_JobChange_ItemSujib.OnClickCheck.85.60";
}

// Writes the name in the colour of its rank, and below it in smaller letters the stats of the set.
void ListItem_JobChange_ItemSujib::Show(int index) {
    const _TextData_SuJibInfo& set = SujibSet(index);
    // The stats are two points smaller than the title, whose size is first cut to a whole number:
    // 22.5 gives 20.
    const int smaller = static_cast<int>(Text_Title->FontSize()) - 2;
    List<std::string> rewards;
    for (const auto& [stat, value] : set.dicSuJib_Reward)
        rewards.Add(
            fmt::format("<size={}>{}</size>", smaller,
                        IsForDevelopers() ? TextData_ItemInfo::GetStatData(stat, value) : StatGainText(stat, value)));
    // The bright colour begins with the line break, so the name keeps the colour of its rank and
    // the stats start below it.
    Text_Title->SetText(NumberBefore(index, " ") + FormerName() +
                        TextColours::InColourOfRank(set.iSuJib_Class, set.strSuJib_Name) +
                        TextColours::RichTextColor(TextColours::Bright, "\n" + Join(rewards, "\n")));

    const auto& places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item;
    for (int i = 0; i < ListItem_Book_EachItem.Count(); ++i) {
        const auto& slot = ListItem_Book_EachItem[i];
        // The row has a fixed number of slots. With four slots and a set of three items the last
        // is hidden; items beyond the last slot aren't shown.
        ShowPart(slot, set.List_SuJibItem.Has(i));
        if (!set.List_SuJibItem.Has(i)) continue;
        // The set lists only keys, and the items themselves are in a second table.
        const _TextData_SuJibInfo_Item& place = *places[set.List_SuJibItem[i]];
        slot->DataKey = place.iSuJibItem_Index;
        ShowPart(slot->_obj_Badge, false);
        // A place can accept several items. The first stands for them all, with the value at the
        // same position in the second list.
        SetIcon(slot->ItemIcon, place.List_iSuJibItem_ItemIndex[0], place.List_iSuJibItem_Var[0]);
    }
}
