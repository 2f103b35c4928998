/*
 * Builds objects from templates by name. MakeFigure goes through MakeFrom with the pack that
 * FigureLoads loads from, then gives the skeleton its pictures.
 */
#include "ui/framework/looks/Figures.h"

#include "engine/Assets.h"
#include "engine/Log.h"
#include "engine/template/Templates.h"
#include "engine/world/Skeleton.h"
#include "tables/DataHolder.h"

Ref<SceneObject> MakeFrom(const std::shared_ptr<ContentPack>& pack, const std::string& name,
                          const Ref<SceneObject>& parent) {
    if (name.empty()) return nullptr;
    // The pack's layout is registered under the name first, so it takes precedence over a client
    // layout of that name. Without a pack only the latter is left.
    if (std::shared_ptr<ObjectTemplate> found = pack ? pack->Load<ObjectTemplate>(name) : nullptr)
        Templates::SetLayout(name, found->Layout);
    return Templates::FindLayout(name) ? Templates::Make(name, parent) : nullptr;
}

Ref<SceneObject> MakeFigure(const std::string& name, const Ref<SceneObject>& parent, const std::string& art) {
    const Ref<SceneObject> made = MakeFrom(DataHolder::Instance().AssetBundle_Prefab_Spine, name, parent);
    if (!made) {
        Log::Error("fileName 이 없습니다. : {}", name);
        return nullptr;
    }
    const Ref<Skeleton> figure = made->GetComponentInChildren<Skeleton>(true);
    // Pictures named by the template win; `art` and then the name only fill an empty Art.
    if (figure && figure->Art.empty()) figure->Art = art.empty() ? name : art;
    return made;
}
Wait FigureLoads(const std::string& name) {
    const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Spine;
    return Done(pack ? pack->LoadAsync<ObjectTemplate>(name) : nullptr);
}
