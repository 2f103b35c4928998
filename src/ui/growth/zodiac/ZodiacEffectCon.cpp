/*
 * Shows what the equipped stones give, lets the player choose a crest for a full set, and equips a
 * whole set at once. SetInfo redraws it from the registered stones: icons first, then the sum of
 * their stats, then the crest, which is judged by the icons just set. The area below is shared by
 * the crest and the set effect of the slots, and the drop box switches between them. While the
 * routine for equipping everything runs, it alone drives the icons, and presses on slots are
 * ignored.
 */
#include "ui/growth/zodiac/ZodiacEffectCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(ListItem_ZodiacGaho, ListItem, FIELDS(Text_Name, Text_Effect, Image_Selected), ACTIONS(ClickGaho))
COMPONENT(ZodiacGahoSelect, Component, FIELDS(CurrentGaho, List_Gaho, Text_None), ACTIONS(Click_SelectButton, Close))
COMPONENT(ZodiacEffectCon, Component,
          FIELDS(List_Zodiac, Image_Select_SlotItem, Obj_EffectView, Obj_GahoEffect, Obj_BackEffect, Text_Effect,
                 Text_Title, Text_GahoName, Text_GahoEffect, Text_NoGaho, Button_ChangeGaho, Image_ChangeGaho,
                 Button_TakeAll, DropBox, SelectGahoCon),
          ACTIONS(ClickSlot, Click_ChangeGahoButton, ClickEffectDropBox, ClickAutoSet))

static std::string CrestLines(const ZodiacEffectData& crest) {
    // The effects end at the first index 0 or at the end of the list, whichever comes first. Each
    // effect gets a line of its own.
    std::string lines;
    for (int i = 0; i < crest.List_EffIndex.Count() && crest.List_EffIndex[i] != 0; ++i)
        lines += StatGainText(crest.List_EffIndex[i], crest.List_EffValue[i]) + "\n";
    return lines;
}
static std::string CrestName(const ZodiacEffectData& crest) {
    return Words("UI.ZodiacStone.Gaho." + ToText(crest.iType));
}

// --- Choosing the crest

void ListItem_ZodiacGaho::SetText(const ZodiacEffectData& effectData) {
    iIndex = DataKey = effectData.iIndex;
    Text_Name->SetText(fmt::format("{}({})", CrestName(effectData), GameNames::GetGradeName(effectData.iGrade)));
    PaintInGrade(Text_Name, effectData.iGrade);
    Text_Effect->SetText(CrestLines(effectData));
}
// The row only knows its crest, so the choice goes through the window to the dialog, which then
// moves the mark on all rows.
void ListItem_ZodiacGaho::ClickGaho() {
    if (const auto window = Zodiac::Window()) window->EffectCon->SelectGahoCon->SelectGaho(iIndex);
}

// Counts a crest as current only if there is data for it and one is registered. Otherwise the
// choice starts at 0, which lets Click_SelectButton close without a request.
void ZodiacGahoSelect::SetCurrentGaho(const ZodiacEffectData* gaho) {
    const bool isSet = gaho && Zodiac::Registered(Zodiac::Crest) != 0;
    SelectGahoIdx = isSet ? gaho->iIndex : 0;
    if (isSet) CurrentGaho->SetText(*gaho);
    ShowPart(CurrentGaho->Text_Name, isSet);
    ShowPart(CurrentGaho->Text_Effect, isSet);
    ShowPart(Text_None, !isSet);
}
// Marks the row of SelectGahoIdx, so SetCurrentGaho has to run before it.
void ZodiacGahoSelect::SetGahoList(const Dictionary<int, ZodiacEffectData>& zodiacList) {
    const List<ZodiacEffectData> choices = zodiacList.Values();
    ShowRows(List_Gaho, choices.Count(), [&](int i, ListItem_ZodiacGaho& row) {
        row.SetText(choices[i]);
        ShowPart(row.Image_Selected, row.iIndex == SelectGahoIdx);
    });
}
// Only moves the mark. Nothing is sent until the player confirms.
void ZodiacGahoSelect::SelectGaho(int index) {
    SelectGahoIdx = index;
    for (const auto& row : List_Gaho) ShowPart(row->Image_Selected, row->iIndex == index);
}
void ZodiacGahoSelect::Click_SelectButton() {
    if (SelectGahoIdx != 0) Game().networkMain->RegistZodiacStone(Zodiac::Crest, SelectGahoIdx);
    Close();
}
void ZodiacGahoSelect::Close() {
    ShowPart(Ref<SceneObject>(&Object()), false);
}

// --- What is equipped

void ZodiacEffectCon::Created() {
    if (DropBox)
        DropBox->SetOptions({Words("UI.ZodiacStone.StoneEffectTitle"), Words("UI.ZodiacStone.SlotSetEffectTitle")});
}
// Hides the effects with the panel, so that they are not already showing when it appears again.
void ZodiacEffectCon::Disabled() {
    ShowPart(Obj_GahoEffect, false);
    ShowPart(Obj_BackEffect, false);
}
void ZodiacEffectCon::SetInfo() {
    // Set silently, because a reported change would reach ClickEffectDropBox, which refreshes the
    // tab and so comes back to SetInfo.
    if (DropBox) DropBox->SetSilently(0);
    // Read before SetStones changes the icons: the effect belongs to the change from some stones
    // to none, not to a panel that was empty already.
    const bool wasEmpty = IsEmpty();
    SetStones();
    SetEffectText();
    SetGahoInfo();
    if (!wasEmpty && IsEmpty()) Restart(Obj_BackEffect); // all stones were taken off
}
bool ZodiacEffectCon::IsEmpty() const {
    return std::ranges::all_of(List_Zodiac, [](const auto& icon) { return icon->iIndex == ZodiacStoneIcon::NoStone; });
}
// Works in two passes. All icons are emptied first, so that a stone taken off leaves nothing
// behind; then each registered stone goes to the icon of its type, whatever its position in the
// data. Type 1 belongs to icon 0.
void ZodiacEffectCon::SetStones() {
    for (int slot = 0; slot < List_Zodiac.Count(); ++slot) {
        List_Zodiac[slot]->infoSlotIndex = slot;
        List_Zodiac[slot]->iIndex = ZodiacStoneIcon::NoStone;
        ShowPart(List_Zodiac[slot], false);
    }
    for (int index : Game().List_Zodiac_RegistData) {
        if (index == 0) continue;
        const auto* stone = Zodiac::FindStone(index);
        if (!stone) {
            Log::Error("{}- 해당 인덱스로 십이지패 데이터 파싱 실패", index);
            continue;
        }
        const auto& icon = List_Zodiac[stone->iType - 1];
        // The icon is taken already: the first stone of a type stays.
        if (icon->iIndex != ZodiacStoneIcon::NoStone) continue;
        ShowPart(icon, true);
        icon->SetIcon(*stone);
    }
    const auto isPlaced = [](int stone) { return stone != 0; };
    SetUsable(Button_TakeAll, std::ranges::any_of(Game().List_Zodiac_RegistData, isPlaced));
}
void ZodiacEffectCon::SetEffectText() {
    const Dictionary<int, int> Dic_Regist_Eff = Zodiac::StoneStats();
    Text_Effect->SetText(Dic_Regist_Eff.Empty()
                             ? Words("UI.ZodiacStone.NoneWorn")
                             : Zodiac::StatLines(TextData_ItemInfo::GetSortCritical(Dic_Regist_Eff)));
}

// Switches the shared area between four states. Crest and SlotSet show name and stats under
// different titles, NoCrest shows its hint instead, and NoSet leaves only the title.
void ZodiacEffectCon::ShowBelow(Below what) {
    const bool isCrest = what == Below::Crest || what == Below::NoCrest;
    const bool hasStats = what == Below::Crest || what == Below::SlotSet;
    Text_Title->SetText(Words(isCrest ? "UI.ZodiacStone.Gaho" : "UI.ZodiacStone.SlotSetEffectTitle"));
    ShowPart(Text_NoGaho, what == Below::NoCrest);
    ShowPart(Text_GahoName, hasStats);
    ShowPart(Text_GahoEffect, hasStats);
    ShowPart(Obj_GahoEffect, hasStats);
}
// A crest needs a stone in every slot, and the lowest grade among them decides which crests can be
// chosen: eleven stones of grade 5 and one of grade 3 give the crests of grade 3. With a gap the
// button is locked and the method ends before the grade is used.
void ZodiacEffectCon::SetGahoInfo() {
    iMinGrade = Zodiac::BestGrade;
    bool isFull = true;
    for (const auto& icon : List_Zodiac) {
        isFull &= icon->iIndex != ZodiacStoneIcon::NoStone;
        iMinGrade = std::min(iMinGrade, icon->iGrade);
    }
    Button_ChangeGaho->SetInteractable(isFull);
    SetLit(Image_ChangeGaho, isFull);
    if (!isFull) return ShowBelow(Below::NoCrest);
    List_Gaho_Eff = TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacGahoEffWithRank(iMinGrade);
    // Looked up only among the crests of the present lowest grade, so a crest registered for
    // another grade is not found and is shown as none.
    const ZodiacEffectData* choice = List_Gaho_Eff.Find(Zodiac::Registered(Zodiac::Crest));
    if (!choice) { // no crest is chosen, or the lowest grade has changed since
        CurrentGaho.reset();
        SelectGahoCon->SetCurrentGaho(nullptr);
        return ShowBelow(Below::NoCrest);
    }
    SetGahoText(*choice);
    ShowBelow(Below::Crest);
}
// Keeps the crest in CurrentGaho as well, where Click_ChangeGahoButton takes it from.
void ZodiacEffectCon::SetGahoText(const ZodiacEffectData& effData) {
    CurrentGaho = effData;
    Text_GahoName->SetText(CrestName(effData));
    PaintInGrade(Text_GahoName, iMinGrade);
    Text_GahoEffect->SetText(CrestLines(effData));
}
void ZodiacEffectCon::GahoRegistEffectOnOff() {
    Game().SoundEffect("Sound_Twelve_Equip");
    Restart(Obj_GahoEffect);
}
void ZodiacEffectCon::Click_ChangeGahoButton() {
    SelectGahoCon->SetCurrentGaho(CurrentGaho ? &*CurrentGaho : nullptr);
    SelectGahoCon->SetGahoList(List_Gaho_Eff);
    ShowPart(SelectGahoCon, true);
}

// Going back to the stones refreshes the whole tab, as the texts were overwritten by those of the
// slots. The slots' own stats and set effect are written straight into the same texts.
void ZodiacEffectCon::ClickEffectDropBox(Listed what) {
    const auto window = Zodiac::Window();
    if (!window) return;
    if (what == StonesAndCrest) return window->RefreshEquipTab();
    Text_Effect->SetText(Zodiac::StatsOrNone(Zodiac::SlotStats()));
    SetSlotSetInfo();
    GahoRegistEffectOnOff();
}
void ZodiacEffectCon::SetSlotSetInfo() {
    // The weakest slot decides the set effect, so raising a single slot may change nothing here.
    const auto* set = TextDataHolder::GetTextData_ZodiacStoneSlotSetInfo().GetSlotSETData(Zodiac::slotMinLevel());
    ShowBelow(set ? Below::SlotSet : Below::NoSet);
    if (!set) return;
    ShowPart(Obj_BackEffect, true);
    Text_GahoName->SetText(set->strSetName);
    // The crest uses the same text and paints it in the colour of its grade, which would otherwise
    // remain.
    Text_GahoName->SetColor(Color::White);
    Text_GahoEffect->SetText(Zodiac::StatLines(set->Dic_iAbility));
}

// Frames the slot with this very icon and takes the frame off all others; null clears them all.
void ZodiacEffectCon::ClickSlotItem(const Ref<ZodiacStoneIcon>& icon) {
    for (int slot = 0; slot < Image_Select_SlotItem.Count(); ++slot)
        ShowPart(Image_Select_SlotItem[slot], icon && List_Zodiac.Has(slot) && List_Zodiac[slot] == icon);
}
void ZodiacEffectCon::ClickSlot(int slot) {
    if (canAutoEquip()) List_Zodiac[slot]->ClickIcon();
}

// --- Everything at once

bool ZodiacEffectCon::TellIfEquipping() const {
    const bool isUnderWay = autoSetting.IsRunning();
    if (isUnderWay) ToastWords("ZodiacEffectCon.ClickAutoSet.297.60");
    return isUnderWay;
}
void ZodiacEffectCon::ClickAutoSet() {
    if (!TellIfEquipping()) Start(autoSetting, AutoSetting());
}
static List<int> BestStones() {
    List<int> best = List<int>::Sized(Zodiac::Slots);
    for (int grade = Zodiac::BestGrade; grade >= 1; --grade)
        for (const auto* stone : TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacIndexWithRank(grade))
            if (int& place = best[stone->iType - 1]; place == 0) place = stone->iIndex;
    return best;
}
// Plays the old stones out one by one, asks for the new set, waits for the end of the request and
// plays the new stones in. Empty slots are skipped without a pause, so twelve stones take about
// 1.8 seconds to vanish and an empty set none. The icons are emptied before anything is sent, so
// Registered still tells which slots were filled.
Routine ZodiacEffectCon::AutoSetting() {
    SetInfo(); // the drop box may stand at the levels of the slots
    for (int slot = 0; slot < List_Zodiac.Count(); ++slot) {
        if (Zodiac::Registered(slot) == 0) continue;
        List_Zodiac[slot]->iIndex = ZodiacStoneIcon::NoStone;
        ShowPart(List_Zodiac[slot], false);
        co_await Seconds(0.15f);
    }
    Game().networkMain->RegistZodiacStone(Zodiac::Crest, 0);
    // Has to be cleared before the request: the result of an earlier run would end the wait below
    // at once.
    answered.reset();
    Requests::Ask(
        *this, [] { Game().networkMain->AllAutoEquipZodiacStone(BestStones()); },
        [this](RequestEnd how) { answered = how; });
    co_await Until([this] { return answered.has_value(); });
    // Any other end of the request skips the show. The refresh after it runs in both cases and
    // brings the icons back in line with what is registered, also after a failure.
    if (answered == RequestEnd::Answered) co_await AutoSetRegist();
    if (const auto window = Zodiac::Window()) window->RefreshEquipTab();
}
void ZodiacEffectCon::AllAutoEquipResult() {
    const auto window = Zodiac::Window();
    if (window && canAutoEquip()) window->RefreshEquipTab(); // otherwise AutoSetting shows them in its turn
}
// Reads the registered stones again, which is why it must run after the answer. Each stone appears
// with sound and effect and a pause of 0.1 seconds, so twelve take about 1.2 seconds; slots
// without a stone stay hidden and cost no time.
Routine ZodiacEffectCon::AutoSetRegist() {
    for (const auto& icon : List_Zodiac) ShowPart(icon, false);
    for (int slot = 0; slot < Zodiac::Slots; ++slot) {
        const auto* stone = Zodiac::FindStone(Zodiac::Registered(slot));
        if (!stone) continue;
        ShowPart(List_Zodiac[slot], true);
        List_Zodiac[slot]->SetIcon(*stone);
        Game().SoundEffect("Sound_Twelve_Equip");
        if (const auto window = Zodiac::Window()) window->SetEquipEffect(slot);
        co_await Seconds(0.1f);
    }
    // Gives the last stone its moment before the closing effect starts.
    co_await Seconds(0.1f);
    Restart(Obj_BackEffect);
}
