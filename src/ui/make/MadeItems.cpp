/*
 * Remembers one window and its callback, each ShowIn replacing the last. Show uses the callback
 * only while that window is there and active, otherwise the general dialog.
 */
#include "ui/make/MadeItems.h"

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "ui/framework/UIManager.h"

static Ref<Component> asker;
static MadeItems::Result showThere;

void MadeItems::ShowIn(Component& window, Result show) {
    asker = &window;
    showThere = std::move(show);
}
void MadeItems::Show(int recipe, int success, int fail, int perfect) {
    if (asker && asker->Object().ActiveInHierarchy()) return showThere(recipe, success, fail, perfect);
    UIManager::instance->Confirm_MakeResult(recipe, success, fail, perfect);
}
