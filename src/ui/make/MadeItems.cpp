#include "ui/make/MadeItems.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/make/UICon_Confirm_MakeGauge.h"
#include "ui/make/UICon_Make.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

static Ref<UICon_Confirm_MakeGauge> Gauge() {
    return Visible<UICon_Confirm_MakeGauge>(enum_UICon::UICon_Confirm_MakeGauge);
}
static Ref<UICon_Make> Workshop() {
    return Visible<UICon_Make>(enum_UICon::UICon_Make);
}

void MadeItems::Show(int recipe, int success, int fail, int perfect) {
    if (const auto gauge = Gauge()) return gauge->ItemMakeNetworkResult(recipe, success, fail, perfect);
    if (const auto window = Workshop()) return window->ItemMakeResultProcess(recipe, success, fail, perfect);
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (older && IsShown(older->ItemMakeUIContainer_))
        return older->ItemMakeUIContainer_->RecipeResult(recipe, success + fail + perfect, success + perfect);
    if (older && IsShown(older->BuJeogUIContainer_))
        return older->BuJeogUIContainer_->CombineCon->JoinResult(recipe, success, perfect);
    UIManager::instance->Confirm_MakeResult(recipe, success, fail, perfect);
}

void MadeItems::EndWork() {
    if (const auto gauge = Gauge()) gauge->Refused();
    if (const auto window = Workshop()) window->ClickMakeCancel();
}
