// The base of tests of buffs: the bar of the main screen, and the window that lists them.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "protocol/enums/World.h"
#include "ui/buffs/BuffInfoManager.h"
#include "ui/buffs/BuffInfoSmallIcon.h"
#include "ui/buffs/ListItem_Buff.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/hud/BaseScreenUI.h"

class BuffFixture : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    static constexpr int Armour = 2011, Eyes = 2021, Incense = 4011, Soup = 4041, Poison = 3011; // Poison does harm
    static constexpr uint32_t Me = 77;

    void SetUp() override {
        ItemsFixture::SetUp();
        me->unique = Me;
        me->myType = CharacterType::YOU;
        Game()._FieldObjectManage->liveFieldDic.Set(Me, me);
        BringMainScreen();
        bar = manager->BaseScreenUI_->BuffInfoManager_;
        App::RunFrames(2);
    }
    void Put(int buff, uint32_t milliseconds = 0) { Game()._FieldObjectManage->AddApplyBuff(buff, Me, milliseconds); }
    void End(int buff) { Game()._FieldObjectManage->RemeveApplyBuff(buff, Me); }
    static void Wait(int seconds) { Pass(seconds, 0.1); }
    // The buffs in the bar, in their order. The bar's first child is only a template for icons.
    List<int> Shown() {
        List<int> shown;
        for (int i = 1; i < bar->GridLayoutGroup->ChildCount(); ++i)
            if (const auto icon = bar->GridLayoutGroup->Child(i)->GetComponent<BuffInfoSmallIcon>();
                icon->Object().ActiveSelf())
                shown.Add(icon->ID);
        return shown;
    }
    Ref<BuffInfoSmallIcon> IconOf(int buff) {
        for (int i = 1; i < bar->GridLayoutGroup->ChildCount(); ++i)
            if (const auto icon = bar->GridLayoutGroup->Child(i)->GetComponent<BuffInfoSmallIcon>(); icon->ID == buff)
                return icon;
        return nullptr;
    }
    void OpenWindow() { window = Open<UICon_Buff>(Kind::UICon_Buff); }
    // The names of the window's rows, from top to bottom.
    List<std::string> Names() {
        List<std::string> names;
        for (const auto& row : window->RectTransform_Content->Object().GetComponentsInChildren<ListItem_Buff>())
            names.Add(row->Text_Name->GetText());
        return names;
    }
    Ref<ListItem_Buff> RowOf(const std::string& name) {
        for (const auto& row : window->RectTransform_Content->Object().GetComponentsInChildren<ListItem_Buff>())
            if (row->Text_Name->GetText() == name) return row;
        return nullptr;
    }

    Ref<BuffInfoManager> bar;
    Ref<UICon_Buff> window;
};
