/*
 * Runs the transform panel on top of SpiritInfo and handles two things that guardians don't have:
 * transforms limited to certain classes, and the player's own look as an extra entry in the list.
 * Fits is the class test shared by the list, the buttons, the note and the class text. On the info
 * page a click on a row stores the index and ShowDetails fills the panel from it. ClickTransform
 * then sends the request for the chosen entry and closes the window.
 */
#include "ui/growth/guardians/Control_TransformInfo_Combine.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ClassMask.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Transform.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_TransformInfo_Combine, SpiritInfo,
          FIELDS(InfoCon, Button_Transform, Text_BtnTransform, Text_AppearanceChange, Text_BtnCheck, Text_TargetJob),
          ACTIONS(ClickTransform))

bool Control_TransformInfo_Combine::Fits(const Spirit& spirit) {
    // While there is no own character, only transforms for every class fit.
    const Ref<PC> own = OwnCharacter();
    return spirit.Jobs == Spirit::EveryJob || (own && HasClass(spirit.Jobs, ToInt(own->Job())));
}

Control_TransformInfo_Combine::Control_TransformInfo_Combine()
    : SpiritInfo({.All = Spirits::Transforms(),
                  .Nature = enum_SinsungType::Transform,
                  .Awakening = enum_AwakenType::Transform,
                  .Engraving = "Control_Transform_Engrave",
                  .NothingKey = "Control_TransformInfo_Combine.SetStatText.847.42",
                  .UnheldCanBeNew = true}) {}

// --- The list

bool Control_TransformInfo_Combine::HasEventCollections() const {
    return TextDataHolder::GetTextData_TransformCollectionInfo().IsSujibEvent;
}
void Control_TransformInfo_Combine::ListCollections() {
    static_cast<UICon_Transform&>(Window()).Control_TransformSujib->SetList();
}
bool Control_TransformInfo_Combine::IsListed(const Spirit& spirit) const {
    // The own look is kept out here because AfterListed inserts it at a place of its own; letting
    // it through could list it twice. The appearance page also leaves out transforms that the
    // player's class can't use.
    return spirit.Index != Spirits::OwnLook && (Window().CurrentPage() != Page::Appearance || Fits(spirit));
}
// The list also has the player's own look, behind the transforms that he has.
void Control_TransformInfo_Combine::AfterListed() {
    constexpr int Normal = 1;
    // The own look is added only when the list shows the normal grade and the table has an entry
    // for it.
    if (!ListsGrade(Normal) || !Spirits::Transforms().Find(Spirits::OwnLook)) return;
    // Counts the held transforms at the front, which relies on held ones being sorted first. With
    // 12 and 15 held and 20 not, place ends at 2 and the list becomes 12, 15, own look, 20. With
    // none held, the own look comes first.
    int place = 0;
    while (_List_ViewIndex.Has(place) && Spirits::Transforms().Held(_List_ViewIndex[place])) ++place;
    _List_ViewIndex.Insert(place, Spirits::OwnLook);
}
void Control_TransformInfo_Combine::SetSeen(int grade, int index) {
    _dic_Check_TransformIndex.Ensure(grade).Add(index);
}

// --- The chosen one

void Control_TransformInfo_Combine::ClickListItem(const Ref<SpiritRow>& row) {
    const Page page = Window().CurrentPage();
    // Set before any of the returns below, so a click on a page other than Info hides the details
    // even if it does nothing else.
    ShowPart(InfoCon, page == Page::Info);
    if (page == Page::Synthesis) {
        UIManager::instance->Select_DogamItem(nullptr);
        return Window().Synthesis().AddPageData(row->DataKey);
    }
    if (page != Page::Info) return;
    row->Choose();
    // An unknown id keeps the earlier choice and details, as in the guardian panel.
    if (!Spirits::Transforms().Find(row->DataKey)) return;
    _iSelectSinsuIndex = row->DataKey;
    ShowDetails(row->DataKey);
    Window().AppearanceCon->ClickListItem(row);
}

void Control_TransformInfo_Combine::ShowDetails(int index) {
    const auto spirit = Spirits::Transforms().Find(index);
    if (!spirit) return;
    SetStatText(index);
    ShowAwakenButton(*spirit);
    TellWhyUnusable(*spirit);
    const bool isHeld = Spirits::Transforms().Held(spirit->Index).has_value(), fits = Fits(*spirit);
    // Engraving needs a held transform that fits the player's class, and the own look is never one
    // to engrave. A held transform of another class therefore has Button_Engrave off but
    // Button_Sinsung on.
    const bool isUsable = isHeld && fits && spirit->Index != Spirits::OwnLook;
    SetUsable(Button_Engrave, isUsable);
    // This is allowed for transforms of other classes, too.
    SetUsable(Button_Sinsung, isHeld && spirit->Index != Spirits::OwnLook);
    SetUsableUnless(Button_Transform, Spirits::Transforms().WhyNotUse(spirit->Index));
    // A transform that the player lacks gets the equip label without a look at InUse. The two
    // labels after this are for held ones: one for the transform in use, one for the rest.
    if (!isHeld) return Text_BtnTransform->SetText(Words("UI.Transform.Equip"));
    Text_BtnTransform->SetText(index == Spirits::Transforms().InUse()
                                   ? GameMain::GetAutoTranslate("Control_TransformInfo_Combine.ClickListItem.638.46")
                                   : GameMain::GetAutoTranslate("Control_TransformInfo_Combine.ClickListItem.642.46"));
    for (const Ref<Text>& label : {Text_AppearanceChange, Text_BtnCheck})
        TextColours::SetTextColor(fits ? enum_TextColor::White : enum_TextColor::Gray, label);
}

// A held transform that fits clears the note, and a held one of another class gets the class as
// the reason. One that isn't held tells where it comes from, even if its class doesn't fit either.
void Control_TransformInfo_Combine::TellWhyUnusable(const Spirit& spirit) {
    if (Spirits::Transforms().Held(spirit.Index)) return ShowNote(Fits(spirit) ? nullptr : "UI.SPIRIT.NOTE.OTHER_JOB");
    TellWhereFrom(spirit, "UI.SPIRIT.NOTE.TRANSFORM", ItemDetailType::Transform_Confirmation);
}
// Index 0 means that nothing is chosen and leaves the texts as they are. Any other index gets its
// class text first; then the base class writes the stats, except for the own look, which has a
// fixed text in their place.
void Control_TransformInfo_Combine::SetStatText(int NewIndex) {
    if (NewIndex == 0) return;
    SetJobText(NewIndex);
    if (NewIndex != Spirits::OwnLook || !Spirits::Transforms().Find(NewIndex)) return SpiritInfo::SetStatText(NewIndex);
    HideGrown();
    Text_Eff->SetText(Words("UI.TRANSFORM.JOB_INMISIBLE_EFF"));
    // The own look skips the base class, so the scroll content has to be laid out here for the new
    // text. A panel without a scroll view is allowed.
    if (_ScrollStat) _ScrollStat->Content->RebuildNow();
}
bool Control_TransformInfo_Combine::IsPlain(int index) const {
    return index == Spirits::Transforms().InUse();
}

void Control_TransformInfo_Combine::SetJobText(int NewIndex) {
    const auto spirit = Spirits::Transforms().Find(NewIndex);
    if (!spirit) return Text_TargetJob->SetText("");
    Text_TargetJob->SetColor(TextColours::GetColorByHexadecimal(Fits(*spirit) ? "beige" : TextColours::Fallen));
    if (spirit->Jobs == Spirit::EveryJob)
        return Text_TargetJob->SetText(Words("UI.EightSton.Entire") + Words("UI.TRANSFORM.JOB"));
    List<std::string> names;
    // Class numbers run from 1 up to and including ClassCount.
    for (int job = 1; job <= ClassCount; ++job)
        if (HasClass(spirit->Jobs, job)) names.Add(Words("SYSTEM.BASIC.JOB." + EnumName(static_cast<JOB_TYPE>(job))));
    // A mask with classes 1 and 3 gives both names followed by the closing words. A mask that
    // matches no class, or all of them, names no limit, so the text is empty.
    const bool isLimited = !names.Empty() && names.Count() < ClassCount;
    Text_TargetJob->SetText(isLimited ? ListText(names) + Words("UI.TRANSFORM.JOB_ONLY") : "");
}

// --- What it can do

void Control_TransformInfo_Combine::ClickTransform() {
    const int chosen = ClickedListItemKey();
    // Pressing the button for the transform in use turns the player back; any other choice turns
    // him into it. The id goes along in both cases, unlike a guardian's Release.
    Game().networkMain->SinSu_Summon(
        chosen == Spirits::Transforms().InUse() ? SpiritCall::TurnBack : SpiritCall::TurnInto, chosen);
    Window().Close();
}
