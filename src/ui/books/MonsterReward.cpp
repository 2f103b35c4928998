/*
 * Puts one reward on an item icon and a name text, in a form that depends on its kind. Money takes
 * a goods picture and a translated word, an item takes its own icon and name, and a stat goes
 * through ShowStat, which shows no item picture. The icon may have shown another reward before, so
 * marks and colour are reset on the way.
 */
#include "ui/books/MonsterReward.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

static void ShowStat(ItemIcon_New& icon, int amount) {
    // Removes the marks of the last item; the picture that this sets is hidden below.
    icon.SetDirectly_Goods(enum_CostType::Coin, 0);
    if (icon.Image_GradeBg)
        icon.Image_GradeBg->SetSprite(UIManager::instance->GetSprite("Ability_Icon", AtlasType::BundleUIAtlas));
    // Must come after SetDirectly_Goods, which sets the picture that is made transparent here.
    if (icon.Image_ItemIcon) icon.Image_ItemIcon->SetAlpha(0);
    icon.SetDirectly_Text(ItemIcon_New::SetUporCnt(amount));
}

void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount) {
    // ShowStat leaves the picture with alpha 0, so the colour is restored before the kind is
    // looked at.
    if (icon->Image_ItemIcon) icon->Image_ItemIcon->SetColor(Color::White);
    const auto money = [&](enum_CostType type, const char* key) {
        icon->SetDirectly_Goods(type, static_cast<uint32_t>(amount));
        name->SetText(GameMain::GetTranslationFile(key));
    };
    switch (kind) {
    case TableReward::Gold: return money(enum_CostType::Gold, "UI.Mail.Goods.Gold");
    case TableReward::Coins: return money(enum_CostType::Coin, "UI.Mail.Goods.Bronze");
    case TableReward::Silver: return money(enum_CostType::Silver, "UI.Mail.Goods.Silver");
    case TableReward::Item:
        icon->SetItemIcon(index, false, amount);
        if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(index)) name->SetText(item->GetName(false));
        return;
    case TableReward::Stat: ShowStat(*icon, amount); return name->SetText(TextData_ItemInfo::GetStatData(index));
    }
}
