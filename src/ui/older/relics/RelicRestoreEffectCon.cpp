/*
 * Tells about relics on the panel beside the board and sends the player's tries to restore a part.
 * RelicPartsIndex and RelicIndex decide what is shown: a part, a whole relic or, with both at 0,
 * the totals; SetRelicParts, SetRelic and SetStat switch between these. ShowTerms turns that state
 * into a price and a button, whose click leads to Restore through a question or, for a part with
 * the skip switch on, through payment alone. When the answer comes, ShowAnswer draws the current
 * state anew from the player's records. RelicRestorePercentage is the box with the chances, which
 * SetPercentInfo fills or hides.
 */
#include "ui/older/relics/RelicRestoreEffectCon.h"

#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicRegistCon.h"

COMPONENT(RelicRestoreEffectCon, Component,
          FIELDS(TitleText, EffectText, MaterialTitleText, MaterialText, DefaultMaterialText, RelicStatText,
                 ComplateText, RelicInfoContents, RelicStatContents, MaterialObject, PercentageButton, CloseButton,
                 RestoreSkip, RestoreSkipButton, MaterialIcon, ComplateBar, ReicOpenButton, RestoreButton,
                 RestoreBackButton, RestorePercentage, Text_Dia),
          ACTIONS(PercentageButtonClick, CloseButtonClick, ClickRelicOpenButton, ClickRestoreButton,
                  RestoreSkipButtonClick))
COMPONENT(RelicRestorePercentage, Component, FIELDS(PercentageText, Back), ACTIONS())

namespace {
const _TextData_RelicPartsInfo* PartOf(int index) {
    return TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(index);
}
// One decimal at most, cut off rather than rounded, so the short text doesn't promise more than
// the real chance.
std::string InShort(double chance) {
    return ChanceText(chance, {.Most = 1, .IsCutOff = true});
}
// "[3단계 완성 효과]": above what that many restored parts bring.
std::string StepHeading(int parts) {
    return "[" + StageText(parts, "UI.RELIC.RESTORE.EFFECT_STEP") + "]";
}
// Restoring a relic's first part is what opens the relic: SetRelic and ShowTerms take it as closed
// until this part is held.
const _TextData_RelicPartsInfo* FirstPartOf(int relic) {
    const auto* parts = TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.Find(relic);
    return parts && !parts->Empty() ? (*parts)[0] : nullptr;
}
bool IsHeld(int part) {
    return Game().dicRelicParts_HoldData.Contains(part);
}
// The part has the best outcome, so restoring it again brings nothing.
bool IsBest(const _TextData_RelicPartsInfo& part) {
    // Outcomes count from 1 and the last is the best: of three, only option 3 qualifies. A part
    // that isn't held, or for which HasBest is false, doesn't count as best.
    const auto held = Game().dicRelicParts_HoldData.Get(part.iRelicParts_Index);
    return held && RelicEffects::HasBest(part) && held->iRelic_Option == RelicEffects::OutcomesOf(part);
}
bool HasEnough(const RelicMaterialData& material) {
    return Game().CountToSpend(material.iMaterialIndex) >= material.iMaterialCount;
}
// Of the materials that can pay for a part, this window takes the first one, since only the newer window lets the
// player choose. Null if the part takes none.
const RelicMaterialData* MaterialFor(const _TextData_RelicPartsInfo& part) {
    return part.List_RelicMaterial.Empty() ? nullptr : &part.List_RelicMaterial[0];
}
// Why the player can't pay for a part; empty when he can.
std::string WhyNotPay(const _TextData_RelicPartsInfo& part) {
    // The first reason wins: a closed part, then energy, diamonds and the item. The order decides
    // which text a player sees who lacks several of them.
    if (const char* why = RelicEffects::WhyClosed(part)) return Words(why);
    if (Game().relicEnergy < part.iDefaultMaterialCount)
        return ShortageText(enum_CostType::RelicEnergy, part.iDefaultMaterialCount, "UI.RELIC.RESTORE.ENERGY_ERROR");
    if (const int price = RelicEffects::DiamondsFor(part); Game().rubies < price)
        return ShortageText(enum_CostType::Gold, price, "SYSTEM.ERROR.RUBY_COST");
    const RelicMaterialData* material = MaterialFor(part);
    return !material || HasEnough(*material) ? "" : Words("UI.RELIC.RESTORE.COST_ERROR");
}
// Why a part can't be restored; empty when it can.
std::string WhyNotRestore(const _TextData_RelicPartsInfo& part) {
    // The price is checked last, so a player who lacks both the previous part and the energy reads
    // about the previous part. An iPrevIndex of 0 marks a part that needs none before it.
    if (IsBest(part)) return Words("UI.RELIC.RESTORE.COMPLETED_ERROR");
    if (part.iPrevIndex != 0 && !IsHeld(part.iPrevIndex)) return Words("UI.RELIC.RESTORE.UNLOCK_ERROR");
    return WhyNotPay(part);
}
} // namespace

void RelicRestoreEffectCon::SetStat() {
    RelicPartsIndex = RelicIndex = 0;
    RelicInfoContents->SetActive(false);
    RelicStatContents->SetActive(true);
    const std::string effects = RelicEffects::Lines(RelicEffects::OfAll());
    RelicStatText->SetText(!effects.empty() ? effects : Words("RelicRestoreEffectCon.SetStat.1.1"));
    const auto& relics = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo;
    int complete = 0;
    // A complete relic adds 1 and an incomplete one 0, so with two complete relics of five the bar
    // gets 2 and 5.
    for (const auto& [relic, row] : relics) complete += RelicEffects::IsComplete(relic);
    ShowCollected(ComplateBar, ComplateText, complete, relics.Count());
}

void RelicRestoreEffectCon::SetRelic(int _RelicIndex) {
    RelicPartsIndex = 0;
    RelicIndex = _RelicIndex;
    RelicInfoContents->SetActive(true);
    RelicStatContents->SetActive(false);
    ButtonOff();
    for (const Ref<SceneObject>& part : {PercentageButton, CloseButton}) ShowPart(part, false);
    RestorePercentage->SetPercentInfo(nullptr);
    TitleText->SetText(RelicEffects::NameOf(_RelicIndex));
    EffectText->SetText(StepHeading(TextDataHolder::GetTextData_RelicPartsInfo().GetCountOfRelicPart(_RelicIndex)) +
                        "\n" + RelicEffects::CompletionLines(_RelicIndex));
    const _TextData_RelicPartsInfo* first = FirstPartOf(_RelicIndex);
    // An open relic has no price of its own: the material block goes away, and ShowTerms then
    // shows no button either.
    const bool isClosed = first && !IsHeld(first->iRelicParts_Index);
    MaterialObject->SetActive(isClosed);
    MaterialTitleText->SetText(Words("UI.RELIC.OPEN_MATERIAL"));
    ShowTerms();
}
// Looks at the part first and at the relic only when no part is found, so it relies on index 0
// having no part in the table. It shows one button at most and hides none, which is why SetRelic
// and SetRelicParts call ButtonOff before it.
void RelicRestoreEffectCon::ShowTerms() {
    if (const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex)) {
        ShowPrice(*part);
        ShowButton(IsHeld(RelicPartsIndex) ? RestoreBackButton : RestoreButton, WhyNotRestore(*part));
    } else if (const auto* first = FirstPartOf(RelicIndex); first && !IsHeld(first->iRelicParts_Index)) {
        ShowPrice(*first);
        ShowButton(ReicOpenButton, WhyNotPay(*first));
    }
}

void RelicRestoreEffectCon::ButtonOff() {
    for (const Ref<Image>& button : {ReicOpenButton, RestoreButton, RestoreBackButton}) ShowPart(button, false);
    ShowPart(RestoreSkip, false);
}
void RelicRestoreEffectCon::ShowButton(const Ref<Image>& button, const std::string& whyNot) {
    ShowPart(button, true);
    // The skip switch has no effect on ClickRelicOpenButton, which asks in any case, so it stays
    // hidden beside that button.
    ShowPart(RestoreSkip, button != ReicOpenButton);
    SetUsableUnlessText(button, whyNot);
}

void RelicRestoreEffectCon::ShowPrice(const _TextData_RelicPartsInfo& part) {
    PriceLook::ShowPrice(DefaultMaterialText, part.iDefaultMaterialCount, enum_CostType::RelicEnergy);
    PriceLook::ShowPrice(Text_Dia, RelicEffects::DiamondsLine(part), RelicEffects::HasDiamondsFor(part));
    const RelicMaterialData* material = MaterialFor(part);
    // Hidden when the part takes no item; otherwise the item of the part shown before would stay.
    ShowPart(MaterialIcon, material != nullptr);
    ShowPart(MaterialText, material != nullptr);
    if (!material) return;
    MaterialIcon->SetItemIcon(material->iMaterialIndex);
    MaterialText->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(material->iMaterialIndex) + "\n" +
                          PriceLook::ItemsNeededText(material->iMaterialCount, material->iMaterialIndex));
}

void RelicRestoreEffectCon::SetRelicParts(int _RelicPartsIndex) {
    RelicPartsIndex = _RelicPartsIndex;
    RelicIndex = 0;
    RelicInfoContents->SetActive(true);
    RelicStatContents->SetActive(false);
    ButtonOff();
    CloseButton->SetActive(false);
    const _TextData_RelicPartsInfo* part = PartOf(_RelicPartsIndex);
    if (!part) { // nothing is left of what was shown before
        PercentageButton->SetActive(false);
        RestorePercentage->SetPercentInfo(nullptr);
        for (const Ref<Text>& text : {TitleText, EffectText}) text->SetText("");
        return;
    }
    TitleText->SetText(RelicEffects::NameOf(*part));
    SetEffectText(*part);
    const auto held = Game().dicRelicParts_HoldData.Get(_RelicPartsIndex);
    // A part with a single outcome has no chances left to tell once it is held; the other kinds
    // keep the button.
    PercentageButton->SetActive(!held || part->iType != RelicOutcome::Single);
    RestorePercentage->SetPercentInfo(part);
    MaterialTitleText->SetText(Words(held ? "UI.RELIC.RESTORE.MATERIAL" : "UI.RELIC.MATERIAL"));
    MaterialObject->SetActive(true);
    ShowTerms();
}

void RelicRestoreEffectCon::SetEffectText(const _TextData_RelicPartsInfo& part) {
    const auto held = Game().dicRelicParts_HoldData.Get(part.iRelicParts_Index);
    // 0 matches no outcome, because they count from 1; so for a part that isn't held, each outcome
    // is drawn as not reached.
    const int option = held ? held->iRelic_Option : 0;
    const auto linesOf = [](const RelicGains& stats, bool isOwn) {
        List<std::string> lines;
        for (const auto& [stat, value] : stats) lines.Add(StatGainText(stat, value));
        if (!isOwn)
            for (std::string& line : lines)
                line =
                    "<size=20>" + TextColours::ReachedText(line, false, TextColours::EffectsOf::RelicParts) + "</size>";
        return lines;
    };
    std::string text = Words("UI.RELIC.RESTORE.EFFECT_EXPALIN") + "\n";
    const int outcomes = RelicEffects::OutcomesOf(part);
    for (int outcome = 1; outcome <= outcomes; ++outcome) {
        if (outcomes > 1) text += RelicEffects::OutcomeTitle(part, outcome) + "\n";
        for (const std::string& line : linesOf(RelicEffects::StatsOf(part, outcome), outcome == option))
            text += line + "\n";
        text += "\n";
    }
    // The completion lines count as reached with any outcome of the part, not just the best. The
    // heading is added only if there are lines, and its number is the part's iRelicMaterial_Index:
    // 3 gives "[3단계 완성 효과]".
    std::string whole;
    for (const std::string& line : linesOf(RelicEffects::StatsOfCompletion(part), option != 0)) whole += "\n" + line;
    if (!whole.empty()) text += StepHeading(part.iRelicMaterial_Index) + whole;
    EffectText->SetText(text);
}

// --- Chances

void RelicRestoreEffectCon::PercentageButtonClick() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    // The chances replace the effects in the same EffectText, and CloseButtonClick brings the
    // effects back through SetEffectText. The two buttons swap places with them.
    PercentageButton->SetActive(false);
    CloseButton->SetActive(true);
    // The chance to restore is left out for a part with the best outcome, which can't be tried
    // again; its list of outcomes is still told.
    std::string text;
    if (!IsBest(*part)) // this chance also holds for restoring a part again
        text = fmt::format("[{}]\n\n{}\n\n", Words("UI.RELIC.RESTORE_SUCCESS_PERCENT"),
                           NamedText(Words("UI.RELIC.RESTORE_SUCCESS_PERCENT"),
                                     ChanceText(part->RestoreChance(), {.IsCutOff = true})));
    if (const int outcomes = RelicEffects::OutcomesOf(*part); outcomes > 1) {
        text += "[" + Words("UI.RELIC.STAT_SUCCESS_PERCENT") + "]";
        for (int outcome = 1; outcome <= outcomes; ++outcome)
            text += "\n\n" + RelicEffects::OutcomeTitle(*part, outcome);
    }
    EffectText->SetText(text);
}
void RelicRestoreEffectCon::CloseButtonClick() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    PercentageButton->SetActive(true);
    CloseButton->SetActive(false);
    SetEffectText(*part);
}

// --- The chances, shown while the part is held down

void RelicRestorePercentage::SetPercentInfo(const _TextData_RelicPartsInfo* _RelicPartsInfo) {
    // A part with the best outcome is treated like none. RelicPartsInfo has to be set before
    // Close, which reads it and returns at once when it is null.
    const bool bRestore = _RelicPartsInfo && !IsBest(*_RelicPartsInfo);
    RelicPartsInfo = bRestore ? _RelicPartsInfo : nullptr;
    Object().SetActive(bRestore);
    Close();
}
void RelicRestorePercentage::Show(const std::string& text, Vector2 size) {
    PercentageText->SetText(text);
    Object().Rectangle()->SetMeasuredSize(size);
}
// Outcomes count from 1 and the arrays from 0, so outcome 2 takes colours[1] and
// iStatusPercentage[1]. With three colours, a ByChance part may have three outcomes at most.
// Dividing by Certain brings the table's number to the scale that InShort takes.
static std::string LineOf(const _TextData_RelicPartsInfo& part, int outcome) {
    static constexpr const char* colours[]{"#00ff00", "#5aa8ff", "#ff6a5a"};
    if (part.iType != RelicOutcome::ByChance) return RelicEffects::OutcomeTitle(part, outcome);
    return fmt::format("<color={}>{}{}</color>", colours[outcome - 1], RelicEffects::WordsBeforeChance(outcome),
                       InShort(part.iStatusPercentage[outcome - 1] / RelicEffects::Certain));
}
void RelicRestorePercentage::Open() {
    if (!RelicPartsInfo) return;
    constexpr float Width = 360, OneLine = 70, AllLines = 210;
    List<std::string> lines{
        NamedText(Words("UI.RELIC.RESTORE_SUCCESS_PERCENT"), InShort(RelicPartsInfo->RestoreChance()))};
    // With three outcomes the box holds five lines: the chance to restore, an empty line and one
    // for each outcome, hence the height of 210. A single outcome leaves one line and a height of
    // 70.
    const int outcomes = RelicEffects::OutcomesOf(*RelicPartsInfo);
    if (outcomes > 1) {
        lines.Add("");
        for (int outcome = 1; outcome <= outcomes; ++outcome) lines.Add(LineOf(*RelicPartsInfo, outcome));
    }
    Show(Join(lines, "\n"), {Width, outcomes > 1 ? AllLines : OneLine});
    ShowPart(Back, true);
}
// SetPercentInfo ends with this, so a newly chosen part starts with the short form, which keeps
// only the chance to restore.
void RelicRestorePercentage::Close() {
    if (!RelicPartsInfo) return;
    constexpr Vector2 Short{130, 56};
    Show(Words("RelicRestorePercentage.Close.1.1") + InShort(RelicPartsInfo->RestoreChance()), Short);
    ShowPart(Back, false);
}

// --- Restoring

void RelicRestoreEffectCon::SetRestoreSkip(bool _bRestoreSkip) {
    bRestoreSkip = _bRestoreSkip;
    ShowPart(RestoreSkipButton, bRestoreSkip);
}
void RelicRestoreEffectCon::RestoreSkipButtonClick() {
    SetRestoreSkip(!bRestoreSkip);
}

// What restoring uses up beside diamonds, which the question shows as its price: an item and energy.
static std::string NeedsOf(const _TextData_RelicPartsInfo& part) {
    List<std::string> needs;
    if (const RelicMaterialData* material = MaterialFor(part))
        needs.Add(PiecesText(TextDataHolder::GetTextData_ItemInfo().NameInText(material->iMaterialIndex),
                             material->iMaterialCount));
    needs.Add(MoneyText(Words("RelicRestoreEffectCon.Ask.1.1"),
                        PriceLook::CostText(part.iDefaultMaterialCount, enum_CostType::RelicEnergy)));
    return Words("RelicRestoreEffectCon.NeedsOf.1.1") + ListText(needs);
}
// The part must be in the table, since its row is read directly; both click handlers pass the
// index of a row that they have found. The answer captures the index by value, so it concerns the
// part asked about even if another slot is chosen meanwhile.
void RelicRestoreEffectCon::Ask(const std::string& asked, int part) {
    const std::string question = asked + "\n" + NeedsOf(*PartOf(part));
    const Delegate_ConfirmReceive answer{this, OnYes([this, part] { Restore(part); })};
    if (const int diamonds = RelicEffects::DiamondsFor(*PartOf(part)))
        return OlderDialog().SetConfirm_Cost2(question,
                                              {.Kind = CostType::Dia,
                                               .strCostT = Words("UI.RELIC.RESTORE_RETRY.COST"),
                                               .cost = diamonds,
                                               .OnlyBoughtDiamonds = true},
                                              answer, UsualWords);
    OlderQuestion(question, answer);
}
void RelicRestoreEffectCon::ClickRelicOpenButton() {
    if (const auto* first = FirstPartOf(RelicIndex)) Ask(Words("UI.RELIC.SPECIAL_RESTORE"), first->iRelicParts_Index);
}
void RelicRestoreEffectCon::ClickRestoreButton() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    // With the switch on, Dialogs::Pay takes the place of the question, so this path doesn't spell
    // out the chance, the item or the energy before the try.
    if (bRestoreSkip)
        return Dialogs::Pay(RelicEffects::DiamondsFor(*part), enum_CostType::Gold,
                            {this, [this, index = RelicPartsIndex] { Restore(index); }});
    // Trying a held part again has its own wording. The chance in the question may have up to four
    // decimals, where the box shows one.
    const char* question = IsHeld(RelicPartsIndex) ? "UI.RELIC.RESTORE_RETRY.EXPLANIN" : "UI.RELIC.RESTORE.EXPLANIN";
    Ask(ChanceInText(Words(question), "<PERCENT>", part->RestoreChance(), {.Most = 4}), RelicPartsIndex);
}
// RelicRegistCon gets the answer and shows it. The request belongs to the whole older screen, so the player learns the
// result even if he has closed this window.
void RelicRestoreEffectCon::Restore(int index) {
    // When the part takes no item, 0 goes out as the item's index.
    const RelicMaterialData* material = MaterialFor(*PartOf(index));
    Asked.Ask(*Game().PlayUIManager_, CP_RELICS_OPEN::ProtocolId, [&] {
        Game().networkMain->RestoreRelic(index, material ? material->iMaterialIndex : 0, RelicTry::Restore);
    });
}
void RelicRestoreEffectCon::ShowAnswer(int index) {
    // The player may have moved on before the answer came, so what is shown now decides. The part
    // is redrawn if it is still chosen; a whole relic is redrawn whichever it is, without asking
    // whether the part belongs to it.
    if (RelicPartsIndex == index)
        SetRelicParts(index);
    else if (RelicIndex != 0)
        SetRelic(RelicIndex);
    else if (ShowsAll()) // the player has opened the window anew meanwhile
        SetStat();
}

// Sends no request: the drawn option goes straight into the player's records, in place of one that
// is there, and ShowRestored then redraws the board and the panel as after an answer.
void RelicRestoreEffectCon::TestRelicRestore() {
    constexpr int Options = 3;
    if (!PartOf(RelicPartsIndex)) return;
    const int option = Random::Range(1, Options + 1);
    Game().dicRelicParts_HoldData.Set(RelicPartsIndex,
                                      std::make_shared<RelicPartsData>(RelicPartsData{RelicPartsIndex, option}));
    Object().GetComponentInParent<RelicRegistCon>()->ShowRestored(RelicPartsIndex);
}
