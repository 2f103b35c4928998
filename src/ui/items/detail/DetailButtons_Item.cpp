// The buttons that put on, take off or use the item, compare it, and change what the details show.
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

namespace {
class DetailButton_Equip : public DetailButton_Base {
public:
    using DetailButton_Base::DetailButton_Base;
    void Click() override {
        if (IsObjectActive())
            UIManager::instance->BaseScreenUI_->EquipAndUse(Owned()->unique); // says why, if it refuses
        else
            IsItemHeldByWindow(true); // a second press on the item in the bag also comes here
    }
    std::string GetBtnName() override { return Owned() ? UseInWords(*Owned()) : ""; }
    std::string GetBtnSpriteName() override { return "UI_Btn2"; }
    State Judge(bool) override {
        const auto* row = Row();
        if (!Carried() || !row || row->iItem_DetailType == ToInt(ItemDetailType::Special_Charm)) return Hidden;
        const bool isForUse = row->IsEquipment() || row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
        if (!isForUse || IsItemHeldByWindow()) return Hidden;
        return CanUse(*row) ? Usable : Refused;
    }

private:
    static bool CanUse(const _TextData_ItemInfo_New& row) {
        if (!Game().IsStoryReadyFor(row.iItem_Index) || !row.SuitsPlayer()) return false;
        const bool isBook = row.iItem_DetailType == ToInt(ItemDetailType::Skill_Book);
        return !isBook || TextDataHolder::GetTextData_SKillInfo().IsCanLearn(row.iSpecialIndex);
    }
};

// Shows what the character wears in the place of the shown item.
class DetailButton_Compare : public NamedDetailButton {
public:
    explicit DetailButton_Compare(const Ref<ItemDetailCon_Base>& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Comparison") {}
    void Click() override {
        if (!MayClick(true)) return;
        const auto window = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
        if (window)
            window->DetailOpen_Secondn(Game().inventoryItems_New.Get(Worn()), enum_UICon_Item_DetailOpenType::Compare);
    }
    State Judge(bool tells) override {
        if (Worn() != 0) return Usable;
        if (tells) ToastWords("UI.UICon.Item.Detail.Comparison.None");
        return Refused;
    }

private:
    uint64_t Worn() const {
        const auto* row = Row();
        // Items that can't be worn also name a place in the table, that of the hat.
        return row && row->IsEquipment() ? Game().WornAt(ItemEquipPos_New{row->iItem_EquipLoc}) : 0;
    }
};

// The page to which one of these two buttons leads has the other one in its place.
class DetailButton_ItemInfo : public NamedDetailButton {
public:
    explicit DetailButton_ItemInfo(const Ref<ItemDetailCon_Base>& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Information") {}
    void Click() override { item_Detail->OpenInfo(enum_InfoConType::ItemInfo); }
};
class DetailButton_SetOption : public NamedDetailButton {
public:
    explicit DetailButton_SetOption(const Ref<ItemDetailCon_Base>& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Set.Options") {}
    void Click() override {
        if (MayClick(false)) item_Detail->OpenInfo(enum_InfoConType::SetInfo);
    }
    State Judge(bool) override { return Row() && Row()->iItem_SetInfoID != 0 ? Usable : Hidden; }
};

// Makes the potion the one that the button for potions uses.
class DetailButton_RegistPotion : public NamedDetailButton {
public:
    explicit DetailButton_RegistPotion(const Ref<ItemDetailCon_Base>& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Regist") {}
    void Click() override {
        if (MayClick(false)) Game().networkMain->MainPotionRegist(item_Detail->itemIcon->index);
    }
    State Judge(bool) override { return Carried() ? Usable : Hidden; }
};

// Says whether the player can read what the skill of a book does. A press has no effect.
class DetailButton_SkillPreview : public NamedDetailButton {
public:
    explicit DetailButton_SkillPreview(const Ref<ItemDetailCon_Base>& panel) : NamedDetailButton(panel, "") {}
    void Click() override {}
    std::string GetBtnName() override {
        return GameMain::GetAutoTranslate("DetailButton_SkillPreview.GetBtnName.3402.23");
    }
    State Judge(bool) override {
        if (!Row() || Row()->iItem_DetailType != ToInt(ItemDetailType::Skill_Book)) return Hidden;
        return TextDataHolder::GetTextData_SKillInfo().GetMyBasicSkillData(Row()->iSpecialIndex) ? Usable : Refused;
    }
};
} // namespace

MadeDetailButton MakeItemButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel) {
    using enum enum_DetailButton;
    switch (kind) {
    case Equip:
    case Use: return std::make_unique<DetailButton_Equip>(panel);
    case Compare: return std::make_unique<DetailButton_Compare>(panel);
    case ItemInfo: return std::make_unique<DetailButton_ItemInfo>(panel);
    case SkillPreview: return std::make_unique<DetailButton_SkillPreview>(panel);
    case SetOption: return std::make_unique<DetailButton_SetOption>(panel);
    case RegistPotion: return std::make_unique<DetailButton_RegistPotion>(panel);
    default: return nullptr;
    }
}
