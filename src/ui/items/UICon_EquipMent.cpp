/*
 * Fills a cell for each equipment place with the item worn there and shows the character's figure
 * beside them. UpdateInfo is the common refresh: opening the window, pressing a tab and news about
 * items all go through it, and it compares the new items with those the cells still hold. A press
 * on a cell marks the place, clears the choice in the inventory and opens the item's details. The
 * figure takes its own path: SetSipne shows or loads it, SetSpine keeps a loaded one, and FadeIn
 * runs the routine that raises its alpha.
 */
#include "ui/items/UICon_EquipMent.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/CountTexts.h"
#include "map/EffectEndEvent.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/PresetUI.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_EquipMent, UICon,
          FIELDS(TextMainTab, SelectedMainTab, _PresetUI, _SpineCon, Equipment, Accessories, ArrayIcon,
                 Base_EquipPosImage, Text_ExConvictCnt, spineFadetime, _Obj_CloseBtn, Image_Arr_PreSet,
                 Image_Arr_PreSet_SelectedBar),
          ACTIONS(Click_InfoType, ClickPreSet, EscapeClose))
// For layouts that have a picture for each set in place of _PresetUI.
OPTIONAL(UICon_EquipMent, Image_Arr_PreSet, Image_Arr_PreSet_SelectedBar, ClickPreSet)

using Kind = enum_UICon;

// Passing true is harmless for unchanged items: only a cell whose item has another unique id than
// before can get the effect.
static const bool hearsOfWornItems = WindowKinds::RefreshesWith<UICon_EquipMent>(
    Refresh::Items, Kind::UICon_EquipMent, [](UICon_EquipMent& window) { window.UpdateInfo(true); });
static const bool hearsOfLook = WindowKinds::RefreshesWith<UICon_EquipMent>(
    Refresh::Look, Kind::UICon_EquipMent, [](UICon_EquipMent& window) { window.SetSipne(); });
static const bool hearsOfPresets =
    WindowKinds::RefreshesWith<UICon_EquipMent>(Refresh::Presets, Kind::UICon_EquipMent, [](UICon_EquipMent& window) {
        // Layouts with a picture for each set have no _PresetUI; their pictures are painted by
        // SetEquipPreSetImage, which UpdateInfo calls.
        if (window._PresetUI) window._PresetUI->UpdatePreset();
    });
// The frame marks the worn item whose details are open, so it goes when the main panel closes. The
// closing of a panel beside it leaves the frame alone.
static const int wornItemIsLetGo = ItemDetailCon_Base::PanelCloses.Add([](const ItemDetailCon_Base& panel) {
    const auto window = UIManager::instance->Find<UICon_EquipMent>(Kind::UICon_EquipMent);
    if (panel.IsMainPanel() && window) ShowPart(window->Select_Image_Eff, false);
});

// --- Opening and closing

void UICon_EquipMent::Init() {
    Rect_Own = GetComponent<RectTransform>();
    for (const Ref<ListItem_Item_S>& cell : ArrayIcon) cell->SetUICon(Kind::UICon_EquipMent);
    _bisInit = true;
    SetSipne();
}

void UICon_EquipMent::Open() {
    UIManager& manager = *UIManager::instance;
    if (!_bisInit) Init();
    ComeIntoView(Object());
    // The character window has a button for closing of its own.
    ShowPart(_Obj_CloseBtn, !manager.CheckUIActive(Kind::UICon_Charinfo));
    manager.CloseOthersAtLeft(Kind::UICon_EquipMent);
    // Opening starts at the first tab again, whichever was shown last, and ShowTab also lets go of
    // an effect left from the last time.
    ShowTab(Equipped);
    // False, because items changed while the window was closed shouldn't all light up now. The
    // cells still take them over, so the next call compares with what is worn at this moment.
    UpdateInfo(false);
    ShowPart(Select_Image_Eff, false);
    if (_PresetUI) _PresetUI->UpdatePreset();
}
void UICon_EquipMent::Close() {
    // A repeated call, such as one that comes back while the character window closes, ends here
    // once the object is inactive.
    if (!Object().ActiveSelf()) return;
    ShowPart(Select_Image_Eff, false);
    UICon::Close();
    // The character window shows this one as its part, and closes with it.
    if (UIManager::instance->CheckUIActive(Kind::UICon_Charinfo)) UIManager::instance->UIClose(Kind::UICon_Charinfo);
}
void UICon_EquipMent::EscapeClose() {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Inven))
        windows.UIClose(Kind::UICon_Inven);
    else
        Close();
}
void UICon_EquipMent::SetRect(const Ref<RectTransform>& CopyTarget) {
    // Another window may dock this one before it was ever opened, so Init may not have run yet.
    if (!Rect_Own) Rect_Own = GetComponent<RectTransform>();
    Rect_Own->SetPivot(CopyTarget->Pivot());
    DockAt(*Rect_Own, *CopyTarget);
    Object().SetLocalScale(Vector3::One);
    // Has to come before SetSipne: FadeIn does nothing while the object is inactive in the
    // hierarchy.
    Object().SetActive(true);
    SetSipne();
}

// --- What is worn

void UICon_EquipMent::UpdateInfo(bool marksNew) {
    Set_EquipItem(marksNew);
    SetEquipPreSetImage();
    ShowFigure(Dic_CharSpine, OwnFigureName());
    // The character window shows this number, too.
    ShowPart(Text_ExConvictCnt, !UIManager::instance->CheckUIActive(Kind::UICon_Charinfo));
    if (Text_ExConvictCnt)
        Text_ExConvictCnt->SetText(GameMain::GetAutoTranslate("UICon_EquipMent.UpdateInfo.305.48") +
                                   ScoreText(Game()._PlayData->exConvictCnt));
}

void UICon_EquipMent::Set_EquipItem(bool marksNew) {
    // Every empty picture is shown first and the loop below hides those of filled places. So a
    // place whose item was taken off gets its picture back.
    for (const Ref<Image>& image : Base_EquipPosImage) ShowPart(image, true);
    const int weapon = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
    if (const Ref<PC> own = OwnCharacter(); own && Base_EquipPosImage.Has(weapon))
        Base_EquipPosImage[weapon]->SetSpriteName(Game().GetJobIcon(own->Job()));
    // The key is the place's number, which is also the index in ArrayIcon and Base_EquipPosImage.
    const auto worn = WornByPlace();
    for (int i = 0; i < ArrayIcon.Count(); ++i) {
        ListItem_Item_S& cell = *ArrayIcon[i];
        ItemIcon_New& icon = *cell.itemIcon;
        // Must be read before SetItemIcon puts the new item into the icon. An empty cell gives 0.
        const uint64_t before = icon.itemInfo && icon.LiveData ? icon.LiveData->unique : 0;
        const auto item = worn.Get(i);
        icon.SetItemIcon(item);
        ShowPart(icon.Image_Equip, false);
        ShowPart(cell._CashItemEquipOutline, item != nullptr);
        if (!item) continue;
        if (Base_EquipPosImage.Has(i)) ShowPart(Base_EquipPosImage[i], false);
        // If a cell held item 57 and now holds 58, or was empty before, the item counts as new. If
        // 57 is still there, nothing is marked, however often the window refreshes.
        if (marksNew && item->unique != before) MarkNew(cell);
    }
}

void UICon_EquipMent::MarkNew(ListItem_Item_S& cell) {
    // Ordinary items get neither effect nor sound.
    if (!cell.itemIcon->itemInfo || !IsPrecious(*cell.itemIcon->itemInfo)) return;
    _EquipEffect = Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::Square, &cell.Object(), Vector3::Zero,
                                                        Vector3::Zero, Vector3::One * 1.1f);
    Game().SoundEffect("Sound_Twelve_Equip");
}

static void ShowPlacesPage(const Ref<SceneObject>& page, const Ref<SceneObject>& other) {
    ShowPart(page, true);
    ShowPart(other, false);
}

void UICon_EquipMent::Click_InfoType(InfoType type) {
    // The tabs count from 1, so a type equal to the count is the last tab. With two tabs, Tools
    // (3) is turned away here, before the page or the items are touched.
    if (type > TextMainTab.Count()) return;
    ShowTab(type);
    UpdateInfo(true);
}
void UICon_EquipMent::ShowTab(InfoType type) {
    // If the effect has ended by itself, it may be in use elsewhere.
    if (_EquipEffect && _EquipEffect->Object().GetComponentInParent<UICon_EquipMent>()) _EquipEffect->PoolMe();
    _EquipEffect = nullptr;
    // PaintTabs takes an index from 0, hence the subtraction. currentMainTabIdx starts at -1, so
    // the first call always paints.
    if (type != currentMainTabIdx) PaintTabs(TextMainTab, SelectedMainTab, type - 1);
    currentMainTabIdx = type;
    if (type == Equipped) ShowPlacesPage(Equipment, Accessories);
    if (type == Jewellery) ShowPlacesPage(Accessories, Equipment);
}

// --- Presses

void UICon_EquipMent::ClickListItem(const Ref<SceneObject>& listItem) {
    Ref<ListItem_Item_S> cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    // A press on an empty cell is ignored and keeps the present choice. To end the choice,
    // ClickListItem_Equip has to be called with null.
    if (cell && cell->itemIcon->LiveData) ClickListItem_Equip(cell);
}
void UICon_EquipMent::ClickListItem_Equip(const Ref<ListItem_Item_S>& cell) {
    const auto item = cell ? cell->itemIcon->LiveData : nullptr;
    if (!item) {
        ShowPart(Select_Image_Eff, false);
        return ChooseNothing();
    }
    // The frame goes to the place named in the item's table row, not to the index of the pressed
    // cell.
    if (const auto* row = cell->itemIcon->itemInfo) SetSelectIcon(static_cast<ItemEquipPos_New>(row->iItem_EquipLoc));
    // The frame has already been laid at this point, so it is taken away again if the choice isn't
    // accepted.
    if (!ChooseWorn(cell)) return ShowPart(Select_Image_Eff, false);
    UIManager& manager = *UIManager::instance;
    manager.Select_ListItem(nullptr);
    // The inventory keeps its chosen item by id; without this reset it would still hold one beside
    // the worn item chosen here.
    if (auto inventory = manager.Find<UICon_Inven>(Kind::UICon_Inven)) inventory->Selected_ItemID = 0;
    manager.UIOpen_DetailItem(item, enum_UICon_Item_DetailOpenType::Inventory_Equip);
    ShowFuntion(); // the tag now says that another press takes the item off
}

void UICon_EquipMent::ClickPreSet(int iset) {
    // Only asks. The pictures follow applyingItemSet, not this press.
    Game().networkMain->SendEquipSetChange(iset);
}
void UICon_EquipMent::SetEquipPreSetImage() {
    // With three sets and set 1 worn, pictures 0 and 2 and bar 1 are shown. Each list has its own
    // loop because a layout may lack either of them.
    const int worn = Game().applyingItemSet;
    for (int set = 0; set < Image_Arr_PreSet.Count(); ++set) ShowPart(Image_Arr_PreSet[set], set != worn);
    for (int set = 0; set < Image_Arr_PreSet_SelectedBar.Count(); ++set)
        ShowPart(Image_Arr_PreSet_SelectedBar[set], set == worn);
}

void UICon_EquipMent::SetSelectIcon(ItemEquipPos_New equipPos) {
    // For a place without a cell the frame stays as it is.
    if (!ArrayIcon.Has(ToInt(equipPos))) return;
    if (LayFrame(Select_Image_Eff, RowEffect::Select, &ArrayIcon[ToInt(equipPos)]->Object())) Restart(Select_Image_Eff);
}

// --- The figure

void UICon_EquipMent::SetSipne() {
    // Loading may take a while, so the callback checks that the window still exists before using
    // it.
    Ref<::UICon_EquipMent> self = this;
    ShowOwnFigure(Dic_CharSpine, _SpineCon, [self](const std::string& name, const Ref<SceneObject>& figure) {
        if (self) self->SetSpine(name, figure);
    });
    // A figure that is already kept fades in at once; one that is still loading does so from
    // SetSpine.
    if (Dic_CharSpine.Contains(OwnFigureName())) FadeIn();
}
void UICon_EquipMent::SetSpine(const std::string& fileName, const Ref<SceneObject>& SpineObj) {
    // The figure has to be kept before FadeIn, because the routine looks it up in Dic_CharSpine.
    // It looks for the character's present figure, not for fileName.
    KeepFigure(Dic_CharSpine, fileName, SpineObj);
    if (SpineObj) FadeIn();
}
void UICon_EquipMent::FadeIn() {
    if (!Object().ActiveInHierarchy()) return;
    // Two routines at once would both advance fProcessAlpha and set the alpha, so the old one ends
    // first.
    Stop(alphaCor);
    Start(alphaCor, OnAlphaProcessCor());
}
Routine UICon_EquipMent::OnAlphaProcessCor() {
    const Ref<SceneObject> figure = Dic_CharSpine.Get(OwnFigureName());
    curSkeletonGraphic = figure ? figure->GetComponentInChildren<Skeleton>(true) : nullptr;
    if (!curSkeletonGraphic) co_return;
    curSkeletonGraphic->SetColor(Color::White);
    // At 3.29 a second, a frame of 0.02 seconds adds about 0.066, so the figure is there after 16
    // frames, roughly a third of a second. The first pass sets alpha 0 before it waits, which
    // keeps the white set above from flashing up.
    for (fProcessAlpha = 0; fProcessAlpha < 1; fProcessAlpha += Clock::FrameTime() * spineFadetime) {
        curSkeletonGraphic->SetAlpha(fProcessAlpha);
        co_await NextFrame();
        // The figure may have been destroyed during the wait.
        if (!curSkeletonGraphic) co_return;
    }
    // The last value set in the loop is below 1, so the figure would stay slightly transparent
    // without this.
    curSkeletonGraphic->SetAlpha(1);
}
