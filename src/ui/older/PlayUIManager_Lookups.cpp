// Finds pictures for the older windows.
#include "ui/older/PlayUIManager.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/framework/UIManager.h"

std::shared_ptr<Sprite> PlayUIManager::GetSprite(const std::string& strKey, AtlasType atlasType) {
    if (const auto* known = dicSprite.Find(strKey)) return *known;
    // UIManager also has pictures that these windows use.
    auto sprite = UIManager::instance->GetSprite(strKey, atlasType);
    if (!sprite && !strKey.empty()) sprite = Image::NamedSprite(strKey);
    if (sprite) dicSprite.Add(strKey, sprite);
    return sprite;
}

std::string PlayUIManager::GetCostIconStr(CostType type) {
    switch (type) {
    case CostType::Coin: return "Goods_00";
    case CostType::Dia: return "Goods_01";
    case CostType::MarkOfHonor: return "ITEM18003";
    case CostType::MarkOfTraining: return "ITEM18004";
    case CostType::Mileage: return "Mileage";
    case CostType::Dangun: return "Icon_Talisman_Dangun";
    }
    return ""; // a number that no money has
}
