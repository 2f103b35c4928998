// The item book: red dots for entries that can be registered, the request to register all of them, and the answers.
#include "ui/books/UICon_ItemBook.h"

#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/rules/EffectKinds.h"
#include "game/rules/Registrable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "protocol/GearKinds.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/ListItem_ItemTypeInfo.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

void UICon_ItemBook::UpdateContentsPower() {
    ShowContentsPower(Text_Power, PowerOf::ItemBook);
    ShowContentsPower(Text_SujibPower, PowerOf::ItemBook);
}

void UICon_ItemBook::TabBadgeSet() {
    const List<int>& items = TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex;
    // Sets the dot of each page first and switches off all but the first page's. The loop over the
    // sets may then only switch dots on, so the two can't be swapped.
    for (int i = 0; i < InnerTab_Badge.Count(); ++i) ShowPart(InnerTab_Badge[i], i == Book && !items.Empty());
    for (const _TextData_SuJibInfo* set : FillableSets()) {
        const std::optional<int> page = PageOfSets(set->iSuJib_Tab);
        // PageOfSets searches SujibTabList, which Open fills. A tab that isn't in it is logged and
        // skipped, and the other sets still get their dots.
        if (!page)
            Log::Error("{}의 탭이 없습니다", set->iSuJib_Tab);
        else if (InnerTab_Badge.Has(*page))
            ShowPart(InnerTab_Badge[*page], true);
    }
    // The list holds indices of items, not of entries, so the type comes from the item table.
    // Several items of one type count once.
    std::set<int> types;
    for (int index : items)
        if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(index)) types.insert(item->iItem_DetailType);
    std::set<ItemClassType> groups;
    for (const Ref<ItemBookTab>& tab : MainTab) {
        const bool isLit = types.contains(ToInt(tab->Gear->Kind));
        ShowPart(tab->MainTab_Badge, isLit);
        // A heading is lit if at least one of its tabs is, so the player sees the dot even while
        // the group is closed.
        if (isLit) groups.insert(tab->Gear->Group);
    }
    ShowPart(Badge_Weapon, groups.contains(ItemClassType::Weapon));
    ShowPart(Badge_Armor, groups.contains(ItemClassType::Armour));
    ShowPart(Badge_Accessories, groups.contains(ItemClassType::Accessory));
}

void UICon_ItemBook::ClickAllRegist() {
    // With 0 the line about the number of pieces is left out of the question.
    const int count = Registrable::CountTogether();
    const std::string pieces =
        count == 0 ? "" : "\n" + NamedText(Words("UI.ITEM_SUJIB.REGIST_ITEMS"), PiecesText(count));
    // The request goes out after a yes. Nothing in the book changes here; the rows and sums follow
    // with the answer.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn,
                                          OnYes([] { Game().networkMain->DogamRegist(BookEntry::All, 0, 0); }),
                                          Words("UI.ITEM_DOGAM.ALL_REGIST_CONTENT") + pieces);
}

// --- Answers

void UICon_ItemBook::PlayRegistered(const List<int>& entries) {
    // Goes through the rows of the scroll list and not through the entries, so an entry without a
    // visible row gets no effect. DataKey is the entry that SetListItem put into the row.
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
        if (!IsShown(row) || !entries.Contains(row->DataKey)) continue;
        const auto effect = Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::Book, &row->Object(), Vector3::Zero,
                                                                 Vector3::Zero, Vector3::One * 0.8f);
        // Stays null if no effect was made, and the position is then left alone.
        if (const Ref<RectTransform> place = effect ? effect->Object().Rectangle() : nullptr)
            place->SetAnchoredPosition({});
    }
}

// The panel of the entry closes, unless the player is already on another page when the answer comes.
void UICon_ItemBook::SetDogamList(int iDogamIndex) {
    if (iSaveTab && itemBookType == Book) ShowSums();
    // A list of one entry, so the sound for several isn't played.
    AllRegistUpdateUI({iDogamIndex});
}

void UICon_ItemBook::AllRegistUpdateUI(const List<int>& List_RegistIndex) {
    if (List_RegistIndex.Count() > 1) Game().SoundEffect("Sound_Twelve_Equip");
    PlayRegistered(List_RegistIndex);
    // Counts from dic_AttainDogam, which must already hold the new entries at this point, or the
    // tabs would show the old progress.
    TabNameSet();
    AllStat_Setting();
}

void UICon_ItemBook::CollectionFilled(int set, const List<int>& places) {
    TabBadgeSet();
    if (ItemSujib) ItemSujib->AllSujibRegist(set, places);
}

void UICon_ItemBook::Reflesh() {
    // The type is usually the one last listed, so the list keeps its position. If the group is
    // closed this is skipped, because ItemFind would show the list again.
    if (itemBookType == Book && iSaveTab) ItemFind(iMainTab);
    // Runs on the other pages too, so that the button in the panel is up to date when the player
    // returns.
    listItem_ItemTypeInfo->ButtonStateUpdate();
    TabBadgeSet();
}
