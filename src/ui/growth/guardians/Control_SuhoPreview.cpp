/*
 * Shows a guardian's picture, name, stars and stats for a requested star count, whether or not the
 * player holds it. OpenSuho remembers the guardian and the count, and ClickNext steps from there
 * by calling OpenSuho again. bCheckLevel keeps those steps within the star counts that the table
 * has rows for.
 */
#include "ui/growth/guardians/Control_SuhoPreview.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/StatFuntion.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(Control_SuhoPreview, UICon, FIELDS(_ImageArr_Stars, Image_SuhoBig, _Text_Name, _Text_Effect),
          ACTIONS(ClickNext, Close))

void Control_SuhoPreview::OpenSuho(int i32SUhoId, int i32WantLevel) {
    Open();
    const auto guardian = Spirits::Guardians().Find(i32SUhoId);
    // An unknown id closes the window again before the remembered guardian and count are changed.
    if (!guardian) return Close();
    _i32SuhoId = i32SUhoId;
    _i32CurStar = i32WantLevel;
    Image_SuhoBig->SetSprite(Spirits::Guardians().Portrait(*guardian));
    _Text_Name->SetText(guardian->Name);
    auto stats = TextDataHolder::GetTextData_SinSuInfo().GetStatsAtStar(i32SUhoId, i32WantLevel);
    _Text_Effect->SetText(Join(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats), "\n"));
    for (int i = 0; i < _ImageArr_Stars.Count(); ++i) ShowPart(_ImageArr_Stars[i], i < i32WantLevel);
}
void Control_SuhoPreview::ClickNext(int AddLevel) {
    // From 5 stars, an AddLevel of 1 asks for 6; if the table has no row for 6, the click does
    // nothing.
    const int stars = _i32CurStar + AddLevel;
    if (AddLevel != 0 && bCheckLevel(stars)) OpenSuho(_i32SuhoId, stars);
}
bool Control_SuhoPreview::bCheckLevel(int stars) const {
    const auto* rows = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Find(_i32SuhoId);
    return rows && rows->Contains(stars);
}
