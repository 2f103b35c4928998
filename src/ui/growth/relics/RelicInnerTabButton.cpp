/*
 * Fills a relic's row from its table entry and the player's records, and hands a press to the
 * handler set from outside or else to the relic window.
 */
#include "ui/growth/relics/RelicInnerTabButton.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/relics/UICon_Relics.h"

COMPONENT(RelicInnerTabButton, Type1InnerTabButton, FIELDS(Text_Progress, Img_Selected), ACTIONS(ClickTab))

void RelicInnerTabButton::SetRelicInfo(const _TextData_RelicInfo* _RelicInfo) {
    RelicInfo = _RelicInfo;
    if (!RelicInfo) {
        // Nothing below activates the row again, so whoever reuses a hidden row has to do that.
        Object().SetActive(false);
        SetText("");
        return;
    }
    SetText(RelicInfo->strRelic_Name);
    const int relic = RelicInfo->iRelic_Index;
    const List<int>* options = Game().dic_Relics.Find(relic);
    // An outcome above 0 means restored: {2, 1, 0} counts as 2. The total comes from the table, as
    // the record may be missing.
    const auto restored =
        options ? std::count_if(options->begin(), options->end(), [](int option) { return option > 0; }) : 0;
    const int parts = TextDataHolder::GetTextData_RelicPartsInfo().GetCountOfRelicPart(relic);
    Text_Progress->SetText("(" + GoalCountText(restored, parts, OutOf::Tight) + ")");
}

void RelicInnerTabButton::ClickTab() {
    if (OnClick) return OnClick();
    if (const Ref<UICon_Relics> window = RelicWindow()) window->ClickInnerTab(this);
}
void RelicInnerTabButton::ShowSelected(bool on) {
    ShowPart(Img_Selected, on);
}
