// The base of tests of the red dots of the main screen.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/records/AppliedStates.h"
#include "game/state/NewPieces.h"
#include "game/state/Waiting.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/MenuDot.h"

class BadgesFixture : public ItemsFixture {
protected:
    using Dots = BadgeManager_New;
    using Kind = enum_UICon;

    void SetUp() override {
        ItemsFixture::SetUp();
        BringMainScreen();
        App::RunFrame(0);
        badges = manager->BadgeManager();
        ASSERT_TRUE(badges);
        me->munpaInfo = std::make_shared<MunpaInfo>();
    }
    // Whether a dot is lit, such as &Dots::_obj_Badge_Mail.
    bool IsLit(Ref<SceneObject> Dots::*dot) const {
        App::RunFrame(0);
        return IsShown((*badges).*dot);
    }
    bool IsMenuLit() const { return IsLit(&Dots::_obj_InnerMenuIcon_Badge); }

    Ref<Dots> badges;
};
