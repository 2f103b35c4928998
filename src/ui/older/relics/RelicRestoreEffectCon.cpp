#include "ui/older/relics/RelicRestoreEffectCon.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Growth.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/relics/RelicRegistCon.h"

COMPONENT(RelicRestoreEffectCon, Component,
          FIELDS(TitleText, EffectText, MaterialTitleText, MaterialText, DefaultMaterialText, RelicStatText,
                 ComplateText, RelicInfoContents, RelicStatContents, MaterialObject, PercentageButton, CloseButton,
                 ComplateBar, RestoreButton),
          ACTIONS(PercentageButtonClick, CloseButtonClick, ClickRestoreButton))

namespace {
const _TextData_RelicPartsInfo* PartOf(int index) {
    return TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(index);
}
std::string Percent(int millionths) {
    return FormatNumber(millionths / 100 / 100.0, "0.##") + "%";
}
// In the same words as the sums beside it.
std::string StatLine(int stat, int value) {
    return TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value), true, false, false);
}
} // namespace

void RelicRestoreEffectCon::SetStat() {
    RelicPartsIndex = 0;
    RelicInfoContents->SetActive(false);
    RelicStatContents->SetActive(true);
    RelicStatText->SetText(RelicEffects::Lines(RelicEffects::OfAll()));
    const auto& relics = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo;
    int complete = 0;
    for (const auto& [relic, row] : relics) complete += RelicEffects::IsComplete(relic);
    const float part = relics.Empty() ? 0 : static_cast<float>(complete) / static_cast<float>(relics.Count());
    ComplateBar->SetFillAmount(part);
    ComplateText->SetText(fmt::format("{} / {} ({})", complete, relics.Count(), FormatNumber(part, "P2")));
}

void RelicRestoreEffectCon::SetRelic(int _RelicIndex) {
    RelicPartsIndex = 0;
    RelicInfoContents->SetActive(true);
    RelicStatContents->SetActive(false);
    for (const Ref<SceneObject>& part : {PercentageButton, CloseButton, MaterialObject}) ShowPart(part, false);
    ShowPart(RestoreButton, false);
    TitleText->SetText(RelicEffects::NameOf(_RelicIndex));
    EffectText->SetText(RelicEffects::CompletionLines(_RelicIndex));
}

void RelicRestoreEffectCon::SetRelicParts(int _RelicPartsIndex) {
    RelicPartsIndex = _RelicPartsIndex;
    RelicInfoContents->SetActive(true);
    RelicStatContents->SetActive(false);
    CloseButton->SetActive(false);
    const _TextData_RelicPartsInfo* part = PartOf(_RelicPartsIndex);
    if (!part) return;
    TitleText->SetText(RelicEffects::NameOf(*part));
    SetEffectText(*part);
    const GameMain& game = Game();
    bool isPossible = game.relicEnergy >= part->iDefaultMaterialCount;
    DefaultMaterialText->SetText(Amount(part->iDefaultMaterialCount));
    DefaultMaterialText->SetColor(isPossible ? Color::White : Color::Red);
    if (!part->List_RelicMaterial.Empty()) {
        const RelicMaterialData& material = part->List_RelicMaterial[0];
        const int owned = Game().GetItemInvenCnt(material.iMaterialIndex, true);
        const bool isEnough = owned >= material.iMaterialCount;
        isPossible &= isEnough;
        MaterialText->SetText(fmt::format(
            "{}\n{} / {}", TextDataHolder::GetTextData_ItemInfo().GetItemName(material.iMaterialIndex, false, 0),
            isEnough ? std::to_string(owned) : fmt::format("<color=#FF0000>{}</color>", owned),
            material.iMaterialCount));
    }
    isPossible &= part->iPrevIndex == 0 || game.dicRelicParts_HoldData.Contains(part->iPrevIndex);
    const auto held = game.dicRelicParts_HoldData.Get(_RelicPartsIndex);
    if (held) isPossible &= part->iType != 2 && !(part->iType == 1 && held->iRelic_Option == 3);
    PercentageButton->SetActive(!held || part->iType != 2);
    MaterialTitleText->SetText(Words(held ? "UI.RELIC.RESTORE.MATERIAL" : "UI.RELIC.MATERIAL"));
    MaterialObject->SetActive(true);
    ShowPart(RestoreButton, true);
    SetUsable(RestoreButton, isPossible);
}

void RelicRestoreEffectCon::SetEffectText(const _TextData_RelicPartsInfo& part) {
    const auto held = Game().dicRelicParts_HoldData.Get(part.iRelicParts_Index);
    const int option = held ? held->iRelic_Option : 0;
    const auto line = [](int stat, int value, bool isOwn) {
        const std::string text = StatLine(stat, value);
        return isOwn ? text : "<size=20><color=#666666>" + text + "</color></size>";
    };
    std::string text = Words("UI.RELIC.RESTORE.EFFECT_EXPALIN") + "\n";
    for (int outcome = 1; outcome <= RelicEffects::OutcomesOf(part); ++outcome) {
        for (int i = 0; i < 3; ++i)
            if (const int stat = part.iStatus[outcome - 1][i]; stat != 0)
                text += line(stat, part.iStatusValue[outcome - 1][i], outcome == option) + "\n";
        text += "\n";
    }
    bool isFirst = true;
    for (int i = 0; i < 3; ++i) {
        if (part.iComplete_Status[i] == 0) continue;
        if (std::exchange(isFirst, false))
            text += fmt::format("[{}{}]", part.iRelicMaterial_Index, Words("UI.RELIC.RESTORE.EFFECT_STEP"));
        text += "\n" + line(part.iComplete_Status[i], part.iComplete_StatusValue[i], option != 0);
    }
    EffectText->SetText(text);
}

// --- Chances

void RelicRestoreEffectCon::PercentageButtonClick() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    PercentageButton->SetActive(false);
    CloseButton->SetActive(true);
    std::string text;
    if (!Game().dicRelicParts_HoldData.Contains(RelicPartsIndex))
        text = fmt::format("[{0}]\n\n{0} : {1}\n\n", Words("UI.RELIC.RESTORE_SUCCESS_PERCENT"),
                           Percent(part->iRestorePercentage));
    static const char* const steps[] = {"UI.RELIC.STAT_LOW_PERCENT", "UI.RELIC.STAT_MIDDLE_PERCENT",
                                        "UI.RELIC.STAT_HIGH_PERCENT"};
    static const char* const places[] = {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT",
                                         "UI.RELIC.STAT_THIRD_PERCENT"};
    const int outcomes = RelicEffects::OutcomesOf(*part);
    if (outcomes > 1) text += "[" + Words("UI.RELIC.STAT_SUCCESS_PERCENT") + "]";
    for (int i = 0; outcomes > 1 && i < outcomes; ++i)
        text += "\n\n" + (part->iType == 1 ? Words(steps[i]) + Percent(part->iStatusPercentage[i])
                                           : Words(places[i]) + (outcomes == 2 ? "50.00%" : "33.33%"));
    EffectText->SetText(text);
}
void RelicRestoreEffectCon::CloseButtonClick() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    PercentageButton->SetActive(true);
    CloseButton->SetActive(false);
    SetEffectText(*part);
}

void RelicRestoreEffectCon::ClickRestoreButton() {
    const _TextData_RelicPartsInfo* part = PartOf(RelicPartsIndex);
    if (!part) return;
    const bool isHeld = Game().dicRelicParts_HoldData.Contains(RelicPartsIndex);
    const std::string question = isHeld ? Words("UI.RELIC.RESTORE_RETRY.EXPLANIN")
                                        : ReplaceAll(Words("UI.RELIC.RESTORE.EXPLANIN"), "<PERCENT>",
                                                     FormatNumber(part->iRestorePercentage / 10000.0, "0.####"));
    OlderDialog().SetConfirm(
        1, question,
        [self = Ref(this), index = RelicPartsIndex](bool confirm) {
            if (self && confirm) self->Restore(index);
        },
        "baseValue", false, "baseValue");
}
void RelicRestoreEffectCon::Restore(int index) {
    const auto& materials = PartOf(index)->List_RelicMaterial;
    const bool isAgain = Game().dicRelicParts_HoldData.Contains(index);
    // What was paid for is told though the window has closed, so the request belongs to what holds all windows.
    Requests::AskPatiently(
        *Game().PlayUIManager_,
        [&] { Game().networkMain->RestoreRelic(index, materials.Empty() ? 0 : materials[0].iMaterialIndex, 0); },
        [self = Ref(this), index, isAgain](RequestEnd how) {
            if (!self) return;
            self->ShowAnswer(index);
            if (how == RequestEnd::Answered) self->TellGains(index, isAgain);
        });
}
void RelicRestoreEffectCon::ShowAnswer(int index) {
    if (const auto board = Object().GetComponentInParent<RelicRegistCon>()) board->UpdateReleic();
    if (RelicPartsIndex == index)
        SetRelicParts(index);
    else if (RelicStatContents->ActiveSelf()) // the window was opened anew meanwhile
        SetStat();
}
void RelicRestoreEffectCon::TellGains(int index, bool isAgain) {
    const _TextData_RelicPartsInfo& part = *PartOf(index);
    const auto held = Game().dicRelicParts_HoldData.Get(index);
    const std::string title = Words(isAgain ? "UI.RELIC.RESTORE_RETRY.SUCCESS" : "UI.STAT_REWARD.RELIC_TITLE_SUB");
    if (!held) return;
    if (!Object().ActiveInHierarchy()) return GameScreen::Toast(title, true);
    List<std::string> gains;
    const auto add = [&gains](const Array<int, 3>& stats, const Array<int, 3>& values) {
        for (int i = 0; i < stats.Count(); ++i)
            if (stats[i] != 0) gains.Add(StatLine(stats[i], values[i]));
    };
    if (const int outcome = held->iRelic_Option - 1; part.iStatus.Has(outcome))
        add(part.iStatus[outcome], part.iStatusValue[outcome]);
    add(part.iComplete_Status, part.iComplete_StatusValue);
    const Ref<ConfirmManager_StatResult>& result = Game().PlayUIManager_->ConfirmManager_StatResult_;
    ShowPart(result, true);
    result->SetConfirm_QuestReward([] {}, title, gains);
}
