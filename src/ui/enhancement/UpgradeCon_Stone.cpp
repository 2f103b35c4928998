/*
 * Runs the choice and the attempt for panels that join one piece of equipment with one stone;
 * derived panels supply the rules, the texts and the request. Clicks lead to Put, which sets both
 * places and refreshes everything that depends on them. An attempt goes from ClickFuntion through
 * the payment dialog to ClickFuntionProcess, which locks the panel and sends the request. A
 * success is then shown either by ShowSuccess or, with a stage open, by PlayOnStage and later
 * CLickFuntionNetworkPrecess. b_BeingUpgrade is the lock, and EndAttempt releases it.
 */
#include "ui/enhancement/UpgradeCon_Stone.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/Enhancement.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_Stone, UpgradeCon_Base,
          FIELDS(_itemIcon_Equip, _Text_EquipName, _Rect_UpgradeEffect_From, _Rect_UpgradeEffect_To), ACTIONS())

using Item = std::shared_ptr<ItemLiveData_New>;

// Compares the numbers, as the server can replace an item by a new object.
static bool IsSame(const Item& one, const Item& other) {
    // Two nulls are not the same, so an empty place never counts as the chosen item.
    return one && other && one->unique == other->unique;
}

const Item& UpgradeCon_Stone::Equipment() const {
    // The icon itself holds the choice. This reference shows whatever the icon holds at the
    // moment, so copy it if the old item is still needed after Put.
    return _itemIcon_Equip->LiveData;
}
const Item& UpgradeCon_Stone::Stone() const {
    return _ListItem_EnchantMaterial->Owned();
}
std::string UpgradeCon_Stone::NameOf(const Item& item) {
    return item ? GameNames::RankedItem(item->index, 0, item->boundType) : "";
}
std::string UpgradeCon_Stone::OptionName(int option) {
    return GameNames::StatName(option);
}
std::string UpgradeCon_Stone::OptionValue(int option, int value) {
    return StatAmount(value, GameNames::StatUnit(option));
}
std::string UpgradeCon_Stone::OptionRange(int option, int least, int most) {
    return StatRange(least, most, GameNames::StatUnit(option));
}

const _TextData_FiveElement* UpgradeCon_Stone::Engraving(uint32_t index) {
    return TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.Get(index);
}
std::string UpgradeCon_Stone::EngravedOption(const ItemLiveData_New& item, int socket) {
    // stone is set only if the socket exists, so the next line can't read past the list. A missing
    // socket, an unknown engraving and a force of 0 all give an empty text.
    const auto* stone = item.Stones.Has(socket) ? Engraving(item.Stones[socket].GemElement) : nullptr;
    const int force = stone ? item.Stones[socket].GemElement_Force : 0;
    return force != 0 ? StatLine(OptionName(stone->_iOption), OptionValue(stone->_iOption, force)) : "";
}

// --- Opening and closing

void UpgradeCon_Stone::Open() {
    UICon_Upgrade& window = *_parent;
    b_BeingUpgrade = false;
    // Close leaves the effects as they are, so they are hidden here before the panel is shown
    // again.
    ShowPart(_Rect_UpgradeEffect_From, false);
    ShowPart(_Rect_UpgradeEffect_To, false);
    WriteText(window._Text_FuntionButton, Words(words.Button));
    window.SetExplainText("");
    // Comes after the lock and the explanation are reset, because Put draws the button by the
    // lock, and SetEquipText may write an explanation of its own.
    Put(nullptr, nullptr);
    Object().SetActive(true);
}
void UpgradeCon_Stone::Close() {
    // The answer may still be on its way. tried and triedStone are therefore kept, and
    // ClickFuntion asks Requests as well as this flag before it allows another attempt.
    b_BeingUpgrade = false;
    Put(nullptr, nullptr);
    Object().SetActive(false);
}

// --- The list of items. Items that don't fit the chosen ones are grey.

void UpgradeCon_Stone::SetListItemCash(List<uint64_t>& uniques) {
    // The base class fills a list of its own, so that CanWork filters only its items and not the
    // stones, which are put in front of them.
    List<uint64_t> others;
    UpgradeCon_Base::SetListItemCash(others);
    // Every number from the base class must still be in the inventory, as the item is used without
    // a check for null.
    others.RemoveAll([this](uint64_t unique) { return !CanWork(*Game().inventoryItems_New[unique]); });
    uniques.Clear();
    ListOwned(uniques, [this](const Item&, const ItemRow& row) { return IsStone(row); });
    uniques.AddRange(others);
}

std::string UpgradeCon_Stone::MaterialNames() const {
    constexpr int most = 4;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    std::string names;
    int count = 0;
    for (const auto& [index, row] : items.m_dicTextData_ItemInfo_New) {
        if (!IsStone(*row)) continue;
        // Stops at the fifth kind that matches, so the order of the table decides which four are
        // named. Each name starts with a line break, so the text can follow directly after a
        // heading.
        if (count == most) break;
        ++count;
        const std::string source = items.GetItem_GetType(index);
        names += "\n" + row->NameInText() + (source.empty() ? "" : " (" + source + ")");
    }
    return names;
}

void UpgradeCon_Stone::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    const Item& item = row->ItemIcon->LiveData;
    const ItemRow* info = RowOf(item);
    const bool isChosen = IsSame(item, Equipment()) || IsSame(item, Stone());
    const auto canChoose = [&] {
        // Fits takes the equipment first and the stone second, whichever of the two this row
        // shows. While the other place is empty, only the item's own rule counts.
        if (info->IsEquipment()) return CanWork(*item) && (!Stone() || Fits(*item, *Stone()));
        return IsStone(*info) && (!Equipment() || Fits(*Equipment(), *item));
    };
    row->ActiveCheck(isChosen);
    // info must be tested first, since canChoose reads it. A row without item data is never grey,
    // and neither is a chosen one.
    row->Blur(info && !isChosen && !canChoose());
}
const char* UpgradeCon_Stone::WhyGrey(const ItemLiveData_New& item) const {
    const ItemRow* info = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    // Only equipment that can't be worked at all gets the panel's own reason. An item that merely
    // doesn't fit its chosen partner gets the one from the base class.
    return info && info->IsEquipment() && !CanWork(item) ? Refusal(item) : UpgradeCon_Base::WhyGrey(item);
}
void UpgradeCon_Stone::ShowSelecedListItem() {
    for (const Ref<ListItem>& listItem : _parent->_InfinitScroll->list_ListItem)
        if (Ref<ListItem_Upgrade> row = listItem.As<ListItem_Upgrade>()) SetListItem(row->ListArr, row, true);
    SelectRowOf(Equipment(), Stone());
}

void UpgradeCon_Stone::ClickListItem(const Item& item) {
    const ItemRow* row = RowOf(item);
    if (!row || b_BeingUpgrade) return;
    if (row->IsEquipment()) {
        // Stone() is read after the click on purpose: ClickEquipItem drops a stone that doesn't
        // fit, and then the player is led to the tab where he can choose another.
        if (ClickEquipItem(item->unique) && !Stone()) _parent->ClickTapInventory(UICon_Upgrade::Unranked);
    } else if (ClickMaterialItem(item->unique) && !Equipment())
        _parent->ClickTapInventory(UICon_Upgrade::Ranked);
}

void UpgradeCon_Stone::MiniInvenOpen() {
    if (b_BeingUpgrade) return;
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        List<int> stones;
        // Collects all kinds of stone in the table, whether the player owns them or not.
        for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
            if (IsStone(*row)) stones.Add(index);
        const auto picked = [this](const Item& stone) {
            // The stone already chosen is ignored, because ClickMaterialItem would take it as a
            // second press and remove it.
            if (stone && !IsSame(stone, Stone())) ClickListItem(stone);
        };
        picker->Open_For_Index(stones, {this, picked});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

// --- The item and the stone

bool UpgradeCon_Stone::TakesEngraving(const ItemLiveData_New& equipment) {
    // Arm guards have sockets, too, but for ring work. Items with emblems, whose dwDetail isn't 0, take no stones.
    const ItemClassType group{TextDataHolder::GetTextData_ItemInfo().GetItemClassType(equipment.index)};
    return equipment._iSoketValue > 0 && equipment._ItemInfo_New.dwDetail == 0 && SocketStone::FitInto(group);
}
const char* UpgradeCon_Stone::WhyNoSocket(const ItemLiveData_New& equipment) {
    return equipment._ItemInfo_New.dwDetail != 0 ? "UI.UpgradeCon.FiveSotrn.Emblems"
                                                 : "UI.UpgradeCon.FiveSotrn.None.Spare";
}
void UpgradeCon_Stone::ExplainSocket(const char* key) const {
    const ItemRow* row = RowOf(Equipment());
    // The given text is replaced only if no socket holds an engraving yet and the table has emblem
    // slots for this kind and rank. With one engraved stone, or without an item, the given text
    // stays.
    const bool losesEmblems =
        row && std::ranges::none_of(Equipment()->Stones, &ItemLiveData_New::Stone::GemElement) &&
        TextDataHolder::GetTextData_EmblemInfo().GetSlotInfo(row->iItem_DetailType, row->iItem_ItemRank);
    _parent->SetExplainText(Words(losesEmblems ? "UI.UpgradeCon.FiveSotrn.First" : key));
}
bool UpgradeCon_Stone::HasFreeSocket(const ItemLiveData_New& equipment) {
    const auto first = equipment.Stones.begin();
    // Looks only at the sockets that the item really has, and never past the end of the list. With
    // two sockets and the elements 7, 7, 0, the third entry doesn't count and the result is false.
    return std::any_of(first, first + std::min(equipment._iSoketValue, equipment.Stones.Count()),
                       [](const ItemLiveData_New::Stone& stone) { return stone.GemElement == 0; });
}

// The parameters are copies because callers pass Equipment() and Stone(), which refer to the very
// places that are overwritten here. Both places are set before the texts, rows and button are
// refreshed, as these read the new pair.
void UpgradeCon_Stone::Put(Item equipment, Item stone) {
    List_Equips.Clear();
    if (equipment) List_Equips.Add(equipment->unique);
    _itemIcon_Equip->SetItemIcon(equipment);
    _ListItem_EnchantMaterial->SetStone(stone, "");
    SetEquipText();
    SetMaterialText();
    ShowSelecedListItem();
    SetButtonImage();
}
bool UpgradeCon_Stone::GoTogether(const Item& equipment, const Item& stone) const {
    // An empty place goes with everything, so Fits is asked only when both are there.
    return !equipment || !stone || Fits(*equipment, *stone);
}

bool UpgradeCon_Stone::ClickEquipItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    // Returns true only if the item was newly chosen; ClickListItem relies on this to change the
    // tab. A refused item leaves the present choice as it was.
    if (unique == 0 || IsSame(item, Equipment())) {
        Put(nullptr, Stone());
        return false;
    }
    if (!item || !CanWork(*item)) {
        ToastWords(item ? Refusal(*item) : words.Gone);
        return false;
    }
    // The newer choice wins: a stone that doesn't fit the new item is taken out.
    Put(item, GoTogether(item, Stone()) ? Stone() : nullptr);
    return true;
}

bool UpgradeCon_Stone::ClickMaterialItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    const ItemRow* row = RowOf(item);
    // Unlike in ClickEquipItem, a number that is not an owned stone also empties the place, and
    // without a message.
    if (!row || !IsStone(*row) || IsSame(item, Stone())) {
        Put(Equipment(), nullptr);
        return false;
    }
    Put(GoTogether(Equipment(), item) ? Equipment() : nullptr, item);
    return true;
}

void UpgradeCon_Stone::SetButtonImage() {
    ShowButton(b_BeingUpgrade, IsReady());
}

// --- The course of an attempt

void UpgradeCon_Stone::ClickFuntion() {
    // The check for null must stay first, as the later ones read both items. Nothing is sent here;
    // the payment dialog gets ClickFuntionProcess to go on with.
    if (!Equipment() || !Stone()) return ToastWords(words.Incomplete);
    if (!CanWork(*Equipment())) return ToastWords(Refusal(*Equipment()));
    if (RefusesLocked(*Stone())) return;
    if (!CanPay(NeedMoney)) return ToastShortage(enum_CostType::Coin, NeedMoney, words.NoMoney);
    if (Stone()->qtx < NeedMateiralValue)
        return GameScreen::Toast(LackText(Stone()->index, "UI.UpgradeCon.Element.Material.Lack"));
    // The server's answer doesn't say which item it is for, so only one request may be open.
    if (b_BeingUpgrade || Requests::IsAwaited(words.Request)) return ToastUnderWay(words.Busy);
    // The panel may still hold objects that have left the inventory, so both are looked up by
    // number. If one is gone, no dialog opens.
    const auto& items = Game().inventoryItems_New;
    if (items.Contains(Equipment()->unique) && items.Contains(Stone()->unique))
        Dialogs::Pay(NeedMoney, enum_CostType::Coin, {this, &UpgradeCon_Stone::ClickFuntionProcess});
}
void UpgradeCon_Stone::ClickFuntionProcess() {
    // Checked again because UpdateUi can empty a place while the dialog is open, if its item has
    // left the inventory.
    if (!Equipment() || !Stone()) {
        CloseStageOfTry();
        return ToastWords(words.Incomplete);
    }
    b_BeingUpgrade = true;
    // Kept apart from the choice, which Close empties, so that the answer can still be applied
    // after the player has left the panel.
    tried = Equipment();
    triedStone = Stone();
    SetButtonImage();
    Requests::Ask(
        *this, [this] { Send(Equipment()->unique, Stone()->unique); },
        [this](RequestEnd how) {
            // An answer is handled by the derived panel, which keeps the lock until its effect is
            // over. Only a request that ended without one is cleaned up here.
            if (how == RequestEnd::Answered) return;
            CloseStageOfTry();
            EndAttempt();
        });
}

void UpgradeCon_Stone::ReportUse(const char* condition) const {
    constexpr int UseOfPanel = 1000; // the kind of the report in the server's log
    // Reads the chosen equipment without a check, so call it only while there is one.
    Game().networkMain->SendServerLog(condition,
                                      fmt::format(" / UserInfo : {} / ItemUnique : {} / Upgrade :  / Skip : {}",
                                                  Game().GetUserInfo(), Equipment()->unique,
                                                  _parent->IsEffSkip_CheckMarkOn() ? "True" : "False"),
                                      UseOfPanel);
}

// --- The server's answer

bool UpgradeCon_Stone::Renew(int result, const ItemInfo_New& item) {
    // On false the attempt is already over and the player has been told. On true the lock is still
    // set, and the caller has to go on to a step that releases it.
    if (result != 0) {
        ShowRefusal(result);
        return false;
    }
    // Replaces the object in the inventory. The panel keeps the old one, with the old options,
    // until ChooseAgain fetches the new one by its number.
    if (Item* owned = Game().inventoryItems_New.Find(item.i64unique)) {
        *owned = std::make_shared<ItemLiveData_New>(item);
        return true;
    }
    EndAttempt();
    ToastWords("UI.UpgradeCon.Unable");
    return false;
}
void UpgradeCon_Stone::ShowRefusal(int result) {
    EndAttempt();
    TellRefusal(result);
}
void UpgradeCon_Stone::EndAttempt() {
    b_BeingUpgrade = false;
    SetButtonImage();
}

bool UpgradeCon_Stone::PlayOnStage(int result, std::function<bool()> change) {
    const auto stage = StageOfTry();
    // False means either that no stage is open or that the result was an error, so the caller has
    // to tell these apart itself. After true, the change waits until CLickFuntionNetworkPrecess
    // runs it.
    if (!stage) return false;
    const bool isGood = result == SUCCESS;
    // Stored before the stage hears of the result, so that it is in place whenever the stage asks
    // for it.
    if (isGood) staged = std::move(change);
    stage->ResultProcessing(ToInt(isGood ? ResultType::success : ResultType::Error)); // an error closes it
    return isGood;
}
OutcomeWords UpgradeCon_Stone::CLickFuntionNetworkPrecess() {
    // Taking the change out of staged makes it run once at most. A second call finds nothing and
    // reports a failure.
    const auto change = std::exchange(staged, nullptr);
    const bool isChanged = change && change();
    EndAttempt();
    if (!isChanged) return {.Text = Words("UI.UpgradeCon.Unable")};
    if (Object().ActiveSelf())
        FinishSuccess();
    else
        Game().UpdateItem(); // the player has left the panel
    return {.Text = Words(words.Success), .IsGood = true};
}

void UpgradeCon_Stone::FinishSuccess() {
    Game().UpdateItem();
    News::Tell(Refresh::Coins);
    // Must follow the change of the inventory, since it shows what the inventory holds now,
    // including the stones that are left.
    ChooseAgain();
}
void UpgradeCon_Stone::UpdateUi() {
    // Skipped during an attempt: Renew has already changed the inventory by then, and a refresh
    // would show the new option before the effect reveals it.
    if (!b_BeingUpgrade && (Equipment() || Stone())) ChooseAgain();
}
void UpgradeCon_Stone::ChooseAgain() {
    // An item that is no longer owned, such as a stone that was used up, becomes null and leaves
    // its place empty.
    const auto asItIsNow = [](const Item& item) {
        return item ? Game().inventoryItems_New.Get(item->unique) : nullptr;
    };
    const Item equipment = asItIsNow(Equipment()), stone = asItIsNow(Stone());
    // An item that needs no further work stays in the panel, beside any stone, and shows its new options.
    const bool isDone = equipment && !CanWork(*equipment);
    // The whole "or" decides about the stone. Equipment that just lost its last chance of work may
    // no longer fit the stone, but isDone keeps both in place.
    Put(equipment, isDone || GoTogether(equipment, stone) ? stone : nullptr);
}

void UpgradeCon_Stone::ShowSuccess(SoundType tries, SoundType succeeds) {
    if (Object().ActiveInHierarchy())
        Start(PlaySuccess(tries, succeeds));
    else
        Game().UpdateItem(); // the player has left the panel
}
Routine UpgradeCon_Stone::PlaySuccess(SoundType tries, SoundType succeeds) {
    // In seconds. The result appears after 1.1, the message and the new option after 1.3, and the
    // panel is unlocked after 2.6.
    constexpr float attempt = 1.1f, reveal = 0.2f, rest = 1.3f;
    ShowPart(_Rect_UpgradeEffect_From, true);
    UISoundManager::Play(tries);
    co_await Seconds(attempt);
    ShowPart(_Rect_UpgradeEffect_To, true);
    UISoundManager::Play(succeeds);
    co_await Seconds(reveal);
    ToastWords(words.Success, true);
    // Done before the rest of the effect, so the player sees the new option while the button is
    // still locked.
    FinishSuccess();
    co_await Seconds(rest);
    ShowPart(_Rect_UpgradeEffect_From, false);
    ShowPart(_Rect_UpgradeEffect_To, false);
    EndAttempt();
}
