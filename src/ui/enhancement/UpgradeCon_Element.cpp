/*
 * Puts an element stone into a free socket of an item. Equipment and stone are chosen through
 * UpgradeCon_Stone, which gets the request and the texts in the constructor; the overrides here
 * decide which things qualify, show the options the item already has, and send the two ids. The
 * answer arrives in NetworkResult and goes through Renew, either at once or in a callback.
 */
#include "ui/enhancement/UpgradeCon_Element.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"

COMPONENT(UpgradeCon_Element, UpgradeCon_Stone, FIELDS(Text_Elements, Obj_Full), ACTIONS())

UpgradeCon_Element::UpgradeCon_Element()
    : UpgradeCon_Stone({.Request = PROTOCOL::CM_ELEMENT_ENCHANT,
                        .Button = "UI.Upgrade.Reinforcement.Element",
                        .Success = "UI.UpgradeCon.Success",
                        .Incomplete = "UI.UpgradeCon.Confirm",
                        .NoMoney = "UI.UpgradeCon.Money.Lack",
                        .Busy = "UI.UpgradeCon.Element.Reinforcing",
                        .Gone = "UI.UpgradeCon.Element.None"}) {}

bool UpgradeCon_Element::IsStone(const ItemRow& row) const {
    // The special index is the key under which SetMaterialText looks up the engraving, so a row
    // with 0 doesn't count as a stone.
    return row.iItem_DetailType == ToInt(ItemDetailType::FiveGem) && row.iSpecialIndex != 0;
}
bool UpgradeCon_Element::CanWork(const ItemLiveData_New& equipment) const {
    return TakesEngraving(equipment) && HasFreeSocket(equipment);
}
void UpgradeCon_Element::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [this](const Item& item, const ItemRow& row) { return row.IsEquipment() && CanWork(*item); });
}
void UpgradeCon_Element::SetEquipText() {
    const Item& item = Equipment();
    _Text_EquipName->SetText(NameOf(item));
    List<std::string> lines;
    const int sockets = item ? int{item->_iSoketValue} : 0;
    // A socket whose option text is empty adds no line: with text for sockets 0 and 2 only, two
    // lines appear without a gap.
    for (int socket = 0; socket < sockets; ++socket)
        if (const std::string line = EngravedOption(*item, socket); !line.empty()) lines.Add(line);
    Text_Elements->SetText(Join(lines, "\n"));
    ShowPart(Obj_Full, item && !CanWork(*item));
    ExplainSocket("UI.UpgradeCon.Element.About");
}
// An element gives the lowest value that an engraving with the same stone can give.
void UpgradeCon_Element::SetMaterialText() {
    Set_Text_Coin(0);
    const ItemRow* row = RowOf(Stone());
    const auto* stone = row ? Engraving(static_cast<uint32_t>(row->iSpecialIndex)) : nullptr;
    // The list of values must not be empty, as First() is shown as the stone's value.
    if (stone && !stone->_LstValue.Empty())
        _ListItem_EnchantMaterial->SetStone(
            Stone(), StatLine(OptionName(stone->_iOption), OptionValue(stone->_iOption, stone->_LstValue.First())));
}

void UpgradeCon_Element::Send(uint64_t equipment, uint64_t stone) {
    ReportUse("Item element_UpgradeClick");
    Game().networkMain->ItemElementEnchant(static_cast<int64_t>(equipment), static_cast<int64_t>(stone));
}
void UpgradeCon_Element::NetworkResult(int result, const ItemInfo_New& item) {
    // The callback keeps its own copy of item, because the reference need not live until it runs.
    if (PlayOnStage(result, [this, item] { return Renew(SUCCESS, item); })) return;
    if (Renew(result, item)) ShowSuccess(SoundType::속성_시도, SoundType::속성_성공);
}
