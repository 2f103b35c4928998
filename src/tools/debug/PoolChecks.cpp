/*
 * Looks through the pooled effects for those without a working EffectEndEvent, and counts the
 * objects of the scene. Both checks write their result into the log and return it. The first tests
 * the pool's built-in templates and then one object for each named template.
 */
#include "tools/debug/PoolChecks.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "world/field/GOPoolManager.h"

int PoolChecks::CheckPoolItemHaseffectEndEvent() {
    GOPoolManager& pool = *Game().EffectPoolManager;
    std::string lines;
    int index = 0, found = 0;
    const auto check = [&](const Ref<SceneObject>& made) {
        const Ref<EffectEndEvent> end = made->GetComponent<EffectEndEvent>();
        // A disabled component counts like a missing one; only the note tells them apart.
        if (!end || !end->IsEnabled()) {
            const std::string note =
                end ? GameMain::GetAutoTranslate("GameMain.CheckPoolItemHaseffectEndEvent.10188.62")
                    : GameMain::GetAutoTranslate("GameMain.CheckPoolItemHaseffectEndEvent.10193.58");
            lines += fmt::format("iArr : {} {} {}\n", index, note, made->Name());
            ++found;
        }
        // Counts each object checked, so it numbers the lines and is the total at the end.
        ++index;
    };
    for (const Ref<SceneObject>& builtIn : pool.defaultTemplates) check(builtIn);
    for (const std::string& name : pool.TemplateNames())
        if (const Ref<SceneObject> made = pool.GetPrefab(name)) {
            check(made);
            // Only what GetPrefab returned is destroyed; the built-in templates stay in the pool.
            SceneObject::Destroy(made);
        }
    if (found > 0)
        Log::Error("풀링 아이템 effectEndEvent\n{}", lines);
    else
        Log::Info("풀링 아이템 effectEndEvent : {}", index);
    return found;
}

// Counts the object itself and everything below it: a root with two children, one of which has a
// child, gives 4.
static int CountObjects(const SceneObject& object) {
    int count = 1;
    for (int i = 0; i < object.ChildCount(); ++i) count += CountObjects(*object.Child(i));
    return count;
}
int PoolChecks::CheckPoolItem() {
    int count = 0;
    for (const SceneObject* root : SceneObject::Roots()) count += CountObjects(*root);
    Log::Info("{}", count);
    return count;
}
