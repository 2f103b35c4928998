/*
 * Swaps the materials in a renderer's slots for one of two given ones. Started notes the names of
 * both, and CutOutOnOff finds the slots by these names, so it works only after Started.
 */
#include "world/CutoutSetting.h"

#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "world/Model.h"
#include "world/field/MaterialPoolManager.h"

COMPONENT(CutoutSetting, Component, FIELDS(_Renderer, _Cutout_On, _CutOut_Off), ACTIONS())

void CutoutSetting::Started() {
    if (!_Renderer) _Renderer = GetComponent<Renderer>();
    if (_Cutout_On) onName = _Cutout_On->Name;
    if (_CutOut_Off) offName = _CutOut_Off->Name;
}

void CutoutSetting::CutOutOnOff(bool On) {
    if (!_Renderer) return;
    // An empty part must fail by itself, because find would report it in any name.
    auto isNamed = [](const Material& material, const std::string& part) {
        return !part.empty() && material.Name.find(part) != std::string::npos;
    };
    bool isChanged = false;
    List<std::shared_ptr<Material>>& materials = _Renderer->SharedMaterials;
    for (std::shared_ptr<Material>& slot : materials) {
        if (!slot || !(isNamed(*slot, onName) || isNamed(*slot, offName))) continue;
        // Hands the material back while the slot still refers to it, since the slot is overwritten
        // right afterwards.
        if (MaterialPoolManager::IsPooled(*slot) && GameMain::Instance && Game().MaterialPoolManager_)
            Game().MaterialPoolManager_->Pool(slot);
        slot = On ? _Cutout_On : _CutOut_Off;
        isChanged = true;
    }
    if (!isChanged) return;
    for (const std::shared_ptr<Material>& material : materials)
        if (material && isNamed(*material, "_Cutout")) material->RenderQueue = Model::UsualQueue;
}
