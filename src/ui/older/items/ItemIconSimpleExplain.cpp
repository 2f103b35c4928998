#include "ui/older/items/ItemIconSimpleExplain.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(ItemIconSimpleExplain, Component, FIELDS(SimpleExplain, Text_SimpleExplain), ACTIONS(SimpleExplainOff))

void ItemIconSimpleExplain::ClickItemIcon(const Ref<ItemIcon>& itemIcon) {
    Start(SimpleExplainOpen(itemIcon));
}
void ItemIconSimpleExplain::ClickItemIcon(const Ref<SuhoIcon>& SinSuIcon) {
    Start(SimpleExplainOpen(SinSuIcon));
}
void ItemIconSimpleExplain::SimpleExplainOff() {
    ShowPart(SimpleExplain, false);
}

void ItemIconSimpleExplain::PlaceBeside(const Ref<SceneObject>& icon) {
    constexpr float Rim = 30;
    SimpleExplain->Rectangle()->SetWidth(Text_SimpleExplain->PreferredWidth() + Rim);
    SimpleNamingCon::StandBeside(*SimpleExplain, *icon);
}

// The name and the count; empty when there is nothing to tell.
static std::string Explain(const ItemIcon& icon) {
    if (const auto* row = icon.itemInfo) {
        if (icon.LiveData)
            return row->IsEquipment() ? OlderItems::NameOf(*icon.LiveData)
                                      : PiecesText(row->GetName(), icon.LiveData->qtx);
        if (icon.UpOrCnt < 1) return row->GetName();
        return row->IsEquipment() ? NameWithStep(*row, icon.UpOrCnt) : PiecesText(row->GetName(), icon.UpOrCnt);
    }
    const std::string amount = icon.Text_Up ? icon.Text_Up->GetText() : "";
    if (icon.Money == CostType::Dia) return Words("ItemIconSimpleExplain._SimpleExplainOpen.59.43") + amount;
    if (icon.Money == CostType::Coin) return Words("ItemIconSimpleExplain._SimpleExplainOpen.63.43") + amount;
    return "";
}

// Waits a frame, since the press that asks for this name also hides the one before.
Routine ItemIconSimpleExplain::SimpleExplainOpen(Ref<ItemIcon> itemIcon) {
    co_await NextFrame();
    const std::string text = itemIcon && IsShown(itemIcon->Image_ItemIcon) ? Explain(*itemIcon) : "";
    ShowPart(SimpleExplain, !text.empty());
    if (text.empty()) co_return;
    Text_SimpleExplain->SetText(text);
    PaintInGrade(Text_SimpleExplain, itemIcon->itemInfo);
    PlaceBeside(&itemIcon->Object());
}

Routine ItemIconSimpleExplain::SimpleExplainOpen(Ref<SuhoIcon> SinSuIcon) {
    co_await NextFrame();
    const bool isShown = SinSuIcon && IsShown(SinSuIcon->Image_SinSu);
    const auto beast = isShown ? SinSuIcon->All.Find(SinSuIcon->Guardian()) : std::nullopt;
    ShowPart(SimpleExplain, beast.has_value());
    if (!beast) co_return;
    Text_SimpleExplain->SetColor(Color::White);
    Text_SimpleExplain->SetText(InGradeColor(beast->Grade, beast->Name));
    PlaceBeside(&SinSuIcon->Object());
}
