/*
 * Fills a result window that compares a guardian's stats at two star counts. SetEffect opens the
 * window, draws the stars and clears the stat rows, then hands over to ShowStats, which reads the
 * stat table for the star counts and fills the rows from the top. Rows that get no stat stay
 * hidden.
 */
#include "ui/growth/guardians/Control_SuhoGrow_SuhoOverResult.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/enhancement/UpgradeEffectText.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(Control_SuhoGrow_SuhoOverResult, UICon,
          FIELDS(_TextArr_Effect_Name, _SuhoICon, _Text_Name, _ImageArr_Before, _ImageArr_Afterf, Obj_Arrow),
          ACTIONS(ClickClose))

void Control_SuhoGrow_SuhoOverResult::SetEffect(int SuhoId, int CurStar, int AfterStar) {
    Open();
    _SuhoICon->SetIcon(SuhoId);
    ShowStars(CurStar, AfterStar);
    // ShowStats turns on just the rows it fills, so the rows are hidden and emptied first. This
    // comes before the lookup: an unknown id leaves the window open without stats.
    for (const Ref<UpgradeEffectText>& row : _TextArr_Effect_Name) {
        ShowPart(row, false);
        for (const Ref<Text>& label : {row->Text_Name, row->Text_Before, row->Text_After}) label->SetText("");
    }
    const auto guardian = Spirits::Guardians().Find(SuhoId);
    if (!guardian) return;
    guardian->ShowName(_Text_Name);

    ShowStats(SuhoId, CurStar, AfterStar);
}
void Control_SuhoGrow_SuhoOverResult::ShowStars(int before, int after) {
    for (int i = 0; i < _ImageArr_Before.Count(); ++i) ShowPart(_ImageArr_Before[i], i < before);
    for (int i = 0; i < _ImageArr_Afterf.Count(); ++i) ShowPart(_ImageArr_Afterf[i], i < after);
    // Going from 0 stars to 1 has no old stars to point from, so the new star stands without an
    // arrow.
    ShowPart(Obj_Arrow, before > 0);
}
void Control_SuhoGrow_SuhoOverResult::ShowStats(int guardian, int starsBefore, int starsAfter) {
    const TextData_SinSuInfo& table = TextDataHolder::GetTextData_SinSuInfo();
    const StatFuntion::Stats before = table.GetStatsAtStar(guardian, starsBefore);
    int place = 0;
    const auto show = [&](const Item_GetStr_Diff& stat, const std::string& then, const std::string& now) {
        // Stats beyond the last row are dropped. place moves on only when a row is filled, so
        // there are no gaps.
        if (!_TextArr_Effect_Name.Has(place)) return;
        UpgradeEffectText& row = *_TextArr_Effect_Name[place++];
        row.Object().SetActive(true);
        row.Text_Name->SetText(GameNames::StatName(stat._StatKey));
        row.Text_Before->SetText(then);
        row.Text_After->SetText(now);
    };
    // With equal star counts there is nothing to compare: the plain values go into the first
    // column and the second stays empty.
    if (starsBefore == starsAfter) {
        for (const auto& [key, stat] : before) show(stat, StatNumber(stat.GetValue(), StatDigits::Plain), "");
        return;
    }
    const StatFuntion::Stats after = table.GetStatsAtStar(guardian, starsAfter);
    const auto changes = StatFuntion::MakeStr_Item_Info_Compare_Dic(before, after);
    const auto values = StatFuntion::MakeStr_Item_Info_Single_Dic(before);
    // Old stats come first, then those that only the new stars give. With A and B before and B and
    // C after, the rows are A, B, C, and C has NoneText as its old value.
    for (const auto& [key, stat] : before) show(stat, values.Get(key, NoneText), changes.Get(key, NoneText));
    for (const auto& [key, stat] : after)
        if (!before.Contains(key)) show(stat, NoneText, changes.Get(key, NoneText));
}
