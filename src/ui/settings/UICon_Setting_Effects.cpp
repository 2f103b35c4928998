// What the settings say of the effects in the field.
#include "ui/settings/UICon_Setting.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Returns 0 when the castle effect is switched off in the defines or the saved settings have no
// such word, so 0 means that nothing is simplified.
uint32_t UICon_Setting::GetSetting_Simplify_SkillEffect() {
    GameMain& game = Game();
    constexpr int Word = 5;
    if (!game.Define_Check_Bool("CastleEffect_Use") || !game.uSettings.Has(Word)) return 0;
    return GameMain::GetOut_InBits(game.uSettings[Word], 3, static_cast<int>(SettingBit_Environment::CastleEffect));
}

bool UICon_Setting::bUse_Simplify_SkillEffect(uint32_t ui32who, int) {
    const uint32_t setting = GetSetting_Simplify_SkillEffect();
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (setting == 0 || !me || me->unique == ui32who) return false;
    // Setting 1 simplifies the effects of others on the castle map alone; other values above 0 do
    // so everywhere.
    return setting != 1 || IsOnCastleMap();
}
