// Finds pictures for the older windows.
#include "ui/older/PlayUIManager.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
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
    static const char* const iconsByType[] = {"Goods_00",  "Goods_01", "ITEM18003",
                                              "ITEM18004", "Mileage",  "Icon_Talisman_Dangun"};
    const int place = static_cast<int>(type);
    return place >= 0 && place < static_cast<int>(std::size(iconsByType)) ? iconsByType[place] : "";
}
