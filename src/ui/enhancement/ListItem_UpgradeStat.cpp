#include "ui/enhancement/ListItem_UpgradeStat.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UpgradeCon_Base.h"

COMPONENT(ListItem_UpgradeStat, Component, FIELDS(_Text_StatT, _Text_OldStat, _Text_NewStat, _Obj_Arrow), ACTIONS())

void ListItem_UpgradeStat::SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(iItemIndex);
    const List<int>* values = item ? item->dicItem_Stats.Find(Key) : nullptr;
    Object().SetActive(values != nullptr);
    if (!values) return;
    _Text_StatT->SetText(ReplaceAll(GameNames::StatPattern(Key), "#", ""));
    auto at = [&](int step) { return values->Has(step) ? (*values)[step] : 0; };
    const int highest = Game().MAX_REINFORCEMENT();
    _Text_OldStat->SetText(StatAmount(at(Upgrade)));
    const char* colour = iNewStep >= 1 ? "#4CFC4E" : iNewStep == 0 ? "#FFFFFF" : "#FF0000";
    _Text_NewStat->SetText(
        fmt::format("<color={}>{}</color>", colour, StatAmount(at(std::clamp(Upgrade + iNewStep, 0, highest)))));
    bool canGrow = Upgrade < (item->iItem_ItemRank != 0 ? highest : UpgradeCon_Base::LowSteps);
    ShowPart(_Obj_Arrow, canGrow);
    ShowPart(_Text_NewStat, canGrow);
}
