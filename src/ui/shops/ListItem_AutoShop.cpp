/*
 * Runs a row of the shopping list, in which the slider holds the number that counts. The buttons
 * and the input field only move the slider; its change event then writes the number into the row
 * and reports it to the store under DataKey. Fill sets up the handlers at first use and can be
 * called again to show other goods. The smaller row reuses all of this and replaces only the upper
 * limit and the place where the number is written.
 */
#include "ui/shops/ListItem_AutoShop.h"

#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

COMPONENT(ListItem_AutoShop, ListItem,
          FIELDS(slider, itemIcon_New, Input_CurValue, Text_Name, _Image_Money, Text_Price),
          ACTIONS(ClickValue, ClickMax))
COMPONENT(ListItem_Store_Favorite, ListItem_AutoShop, FIELDS(Text_CurValue), ACTIONS())
OPTIONAL(ListItem_Store_Favorite, Input_CurValue, _Image_Money, Text_Price) // only the larger row has them

static Ref<UICon_Store> Store() {
    return UIManager::instance->Find<UICon_Store>(enum_UICon::UICon_Store);
}

void ListItem_AutoShop::Init() {
    // Fill runs again whenever the row is reused. Without this check each run would add the
    // handlers once more, and one move of the slider would be reported several times.
    if (bIsInit) return;
    bIsInit = true;
    slider->SetWholeNumbers(true);
    slider->OnChanged.Add([this](float value) { SliderEvent(value); });
    if (!Input_CurValue) return;
    Input_CurValue->ContentKind = InputField::Kind::WholeNumber;
    Input_CurValue->OnEndEdit.Add([this](const std::string& text) { OnInputEndEdit(text); });
}

void ListItem_AutoShop::Fill(const _TextData_NPCShopInfo_New& goods, int most, int count) {
    Init();
    // The key comes first, since SetRange can already change the value, and SliderEvent then uses the key.
    DataKey = goods.iNPCShop_Index;
    // The number that the player wants stays, even if he lacks the money or the room for it now.
    slider->SetRange(0, static_cast<float>(std::max(most, count)));
    // With most 10 and count 25 the slider reaches to 25 and stands there, instead of cutting the
    // wish down to 10.
    slider->SetValue(static_cast<float>(count));
    // The slider may already have stood at this value and then reports no change, so the number is
    // written here as well.
    ShowCount(TruncateToInt<int>(slider->Value()));
    Text_Name->SetText(goods.GetName());
    if (_Image_Money) _Image_Money->SetSprite(MoneyFor(goods));
    if (Text_Price) ShowStorePrice(Text_Price, goods, PriceOf(goods, 1));
    Object().SetActive(true);
    itemIcon_New->SetItemIcon(goods.iNPCShop_ItemIndex, goods.bNPCShop_ItemBoundType);
}

void ListItem_AutoShop::ShowCount(int count) {
    if (Input_CurValue) Input_CurValue->SetSilently(ChosenText(count));
}
void ListItem_Store_Favorite::Fill(const _TextData_NPCShopInfo_New& goods, int most, int count) {
    // The base class still widens the range to count: most 9999 and count 100 give a slider up to
    // 3000, but count 5000 gives one up to 5000.
    ListItem_AutoShop::Fill(goods, std::min(most, MostHere), count);
}
void ListItem_Store_Favorite::ShowCount(int count) {
    Text_CurValue->SetText(Amount(count));
}

void ListItem_AutoShop::ClickListItem() {
    if (const auto store = Store()) store->ClickListItem(Ref<ListItem_AutoShop>(this));
}

void ListItem_AutoShop::SliderEvent(float value) {
    const int count = TruncateToInt<int>(value);
    ShowCount(count);
    // The row can be filled or moved while the store isn't found; the number is then shown but not
    // reported.
    if (const auto store = Store()) store->AutoShopValueChange(DataKey, count);
}
void ListItem_AutoShop::ClickValue(int delta) {
    // The sum isn't limited here; the slider's range, set in Fill, is what bounds it.
    slider->SetValue(slider->Value() + static_cast<float>(delta));
}
void ListItem_AutoShop::ClickMax() {
    slider->SetValue(slider->Max());
}

void ListItem_AutoShop::OnInputEndEdit(const std::string& text) {
    // An emptied field counts as 0, while other text is read with the slider's present number to
    // fall back on.
    const int64_t typed = TypedNumber(text, text.empty() ? 0 : TruncateToInt<int64_t>(slider->Value()));
    // The smaller of both ends holds: a slider up to 50 allows 50, one up to 12000 allows 9999.
    const auto value = static_cast<float>(PossibleNumber(typed, 0, std::min(TruncateToInt<int>(slider->Max()), Most)));
    // If 80 is typed while the slider stands at its end of 50, the result is 50 again. Setting an
    // equal value brings no change event, so the handler is called directly; otherwise the field
    // would keep the 80.
    if (value == slider->Value())
        SliderEvent(value); // shows the number in the field again
    else
        slider->SetValue(value);
}
