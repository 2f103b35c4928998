// Pictures and names that many older windows need.
#include "ui/older/PlayUIManager.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/older/synthesis/DefineCost.h"

int DEFINE_COST::EightStoneCombineCost_Normal = 3000, DEFINE_COST::EightStoneCombineCost_Middle = 9000,
    DEFINE_COST::EightStoneCombineCost_High = 18000, DEFINE_COST::EightStoneCombineCost_Rare = 36000,
    DEFINE_COST::EightStoneCombineCost_Hero = 78000, DEFINE_COST::EightStoneCombineCost_Legend = 156000;
int DEFINE_COST::SinSuCombineCost_Normal = 3000, DEFINE_COST::SinSuCombineCost_Middle = 9000,
    DEFINE_COST::SinSuCombineCost_High = 18000, DEFINE_COST::SinSuCombineCost_Rare = 36000,
    DEFINE_COST::SinSuCombineCost_Hero = 78000, DEFINE_COST::SinSuCombineCost_Legend = 156000;

void DEFINE_COST::Read(const TextData_Define& defines) {
    struct Grade {
        const char* Name;
        int &OfStones, &OfGuardians;
    };
    for (const Grade& grade : {Grade{"Normal", EightStoneCombineCost_Normal, SinSuCombineCost_Normal},
                               {"Middle", EightStoneCombineCost_Middle, SinSuCombineCost_Middle},
                               {"High", EightStoneCombineCost_High, SinSuCombineCost_High},
                               {"Rare", EightStoneCombineCost_Rare, SinSuCombineCost_Rare},
                               {"Hero", EightStoneCombineCost_Hero, SinSuCombineCost_Hero},
                               {"Legend", EightStoneCombineCost_Legend, SinSuCombineCost_Legend}}) {
        grade.OfStones = defines.Number(std::string("EightStoneCombineCost_") + grade.Name, grade.OfStones);
        grade.OfGuardians = defines.Number(std::string("SinSuCombineCost_") + grade.Name, grade.OfGuardians);
    }
}

std::shared_ptr<Sprite> PlayUIManager::GetSprite(const std::string& strKey, AtlasType atlasType) {
    if (const auto* known = dicSprite.Find(strKey)) return *known;
    // The window manager's pictures serve these windows, too.
    auto sprite = UIManager::instance->GetSprite(strKey, atlasType);
    if (!sprite && !strKey.empty()) sprite = Image::NamedSprite(strKey);
    if (sprite) dicSprite.Add(strKey, sprite);
    return sprite;
}

std::string PlayUIManager::GetCostIconStr(CostType type) {
    static const char* const icons[] = {"Goods_00",  "Goods_01",
                                        "ITEM18003", "ITEM18004",
                                        "Mileage",   "Icon_Talisman_Dangun"}; // the last isn't paid in diamonds
    const int place = static_cast<int>(type);
    return place >= 0 && place < static_cast<int>(std::size(icons)) ? icons[place] : "";
}
