/*
 * Runs the guardian panel on top of SpiritInfo: the constructor hands the base class the guardian
 * set and its settings, and the overrides supply what is special to guardians. A click on a row
 * goes to the synthesis page or, on the info page, stores the index and lets ShowDetails fill the
 * portrait, stats, note and buttons. ClickSummon sends the request for the chosen guardian, resets
 * the choice through OnClickClose and closes the window.
 */
#include "ui/growth/guardians/Control_SuhoInfo_Combine.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/items/GradeGlow.h"

COMPONENT(Control_SuhoInfo_Combine, SpiritInfo,
          FIELDS(_Rect_Listcon, AllOptionCon, Image_SuhoBig, Image_SuhoGrade, Image_HighLight, Text_SuhoName,
                 Text_BtnSummon, Button_Summon, _Image_Grow, Button_Raise, Button_Scrap),
          ACTIONS(ClickSummon, OnClickClose))

Control_SuhoInfo_Combine::Control_SuhoInfo_Combine()
    : SpiritInfo({.All = Spirits::Guardians(),
                  .Nature = enum_SinsungType::Sinsu,
                  .Awakening = enum_AwakenType::Sinsu,
                  .Engraving = "Control_Sinsu_Engrave",
                  .NothingKey = "Control_SuhoInfo_Combine.SetStatText_New.1175.34",
                  .AnyAttackFits = true,
                  .TellsOfNothing = true,
                  .SoundsWhenOpened = true}) {}

// --- The list

void Control_SuhoInfo_Combine::BeforeList() {
    // ListCollections hides this area to make room for the collections, so it has to be turned on
    // again for the normal list.
    ShowPart(_Rect_Listcon, true);
    ShowPart(AllOptionCon, Window().CurrentPage() == Page::Info || Window().CurrentPage() == Page::Appearance);
}
bool Control_SuhoInfo_Combine::HasEventCollections() const {
    return TextDataHolder::GetTextData_SinSuCollectionInfo().IsSujibEvent;
}
void Control_SuhoInfo_Combine::ListCollections() {
    ShowPart(_Rect_Listcon, false);
    // The cast isn't checked at run time: this panel must belong to a UICon_Suho window.
    static_cast<UICon_Suho&>(Window())._Control_Suho_Collect_New->SetList();
}
void Control_SuhoInfo_Combine::SetSeen(int, int index) {
    // The grade isn't needed, as seen guardians share one flat list; the transform panel keeps a
    // list for each grade.
    _List_Check_SuhoIndex.Add(index);
}

// --- The chosen one

void Control_SuhoInfo_Combine::ClickListItem(const Ref<SpiritRow>& row) {
    const Page page = Window().CurrentPage();
    // On the synthesis page a click hands the guardian over to that page and leaves
    // _iSelectSinsuIndex and the details alone.
    if (page == Page::Synthesis) {
        UIManager::instance->Select_DogamItem(nullptr);
        return Window().Synthesis().AddPageData(row->DataKey);
    }
    if (page != Page::Info) return;
    row->Choose();
    // An id that isn't among the guardians stops here, so the earlier choice and its details stay
    // in place.
    if (!Spirits::Guardians().Find(row->DataKey)) return;
    _iSelectSinsuIndex = row->DataKey;
    ShowDetails(row->DataKey);
    Window().AppearanceCon->ClickListItem(row);
}

void Control_SuhoInfo_Combine::ShowPortrait(const Spirit& spirit) {
    Image_SuhoBig->SetSprite(Spirits::Guardians().Portrait(spirit));
    Image_SuhoGrade->SetSprite(GradeBack(spirit.Grade));
    spirit.ShowName(Text_SuhoName);
    Image_HighLight->SetColor(TextData_ItemInfo::GetColorWithRank(spirit.Grade));
}
void Control_SuhoInfo_Combine::ShowDetails(int index) {
    const auto spirit = Spirits::Guardians().Find(index);
    if (!spirit) return;
    ShowPortrait(*spirit);
    ShowPart(AllOptionCon, true);
    SetStatText(index);

    // One button both summons and sends away. The label uses the same test against InUse as
    // ClickSummon, and the two must stay in step, or the button would do the opposite of what it
    // says.
    Text_BtnSummon->SetText(index == Spirits::Guardians().InUse()
                                ? GameMain::GetAutoTranslate("Control_SuhoInfo_Combine.ClickListItem.951.39")
                                : GameMain::GetAutoTranslate("Control_SuhoInfo_Combine.ClickListItem.955.39"));
    const bool isHeld = Spirits::Guardians().Held(spirit->Index).has_value();
    if (isHeld)
        ShowNote(nullptr);
    else
        TellWhereFrom(*spirit, "UI.SPIRIT.NOTE.GUARDIAN", ItemDetailType::Suho_Confirmation);
    // Summoning has its own rule in WhyNotUse, while growing, engraving and nature depend just on
    // whether the guardian is held.
    SetUsableUnless(Button_Summon, Spirits::Guardians().WhyNotUse(spirit->Index));
    SetUsable(_Image_Grow, isHeld);
    SetEngraveAndNature(isHeld);
    ShowAwakenButton(*spirit);
    // These two buttons depend on holding any guardian at all, not on the chosen one. If the
    // player holds one guardian and looks at another that he lacks, they stay usable while
    // _Image_Grow doesn't.
    const bool holdsAny = !Spirits::Guardians().AllHeld().Empty();
    SetUsable(Button_Raise, holdsAny);
    SetUsable(Button_Scrap, holdsAny);
}

void Control_SuhoInfo_Combine::OnClickClose() {
    ShowPart(AllOptionCon, true);
    UIManager::instance->Select_DogamItem(nullptr);
    _iSelectSinsuIndex = 0;
    // Button_Raise and Button_Scrap aren't touched, because they don't depend on the chosen
    // guardian.
    for (const Ref<Image>& button : {Button_Summon, Button_Awaken}) SetUsable(button, false);
    SetEngraveAndNature(false);
}

void Control_SuhoInfo_Combine::ClickSummon() {
    // The key is read before OnClickClose sets _iSelectSinsuIndex back to 0. Release carries no
    // id, while Summon has to name the guardian.
    const int chosen = ClickedListItemKey();
    if (chosen == Spirits::Guardians().InUse())
        Game().networkMain->SuhoSelect(SpiritCall::Release);
    else
        Game().networkMain->SuhoSelect(SpiritCall::Summon, chosen);
    OnClickClose();
    Window().Close();
}
