#include "ui/character/StatType_2914_Manager.h"

#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The weapon skill of each class. The names don't always fit: for an archer it is Knife. Newer classes share the last
// one.
StatType2914K StatType_2914_Manager::GetStatType_Whepone(const Ref<PC>& pC) {
    if (!pC) return StatType2914K::Null;
    switch (pC->_Job) {
    case JOB_TYPE::SWORDMAN: return StatType2914K::Sword;
    case JOB_TYPE::ARCHER: return StatType2914K::Knife;
    case JOB_TYPE::MAGICIAN: return StatType2914K::Spear;
    case JOB_TYPE::MONK:
    case JOB_TYPE::DOCTOR:
    case JOB_TYPE::FIGHTER:
    case JOB_TYPE::GUNNER: return StatType2914K::Claw;
    case JOB_TYPE::COMMON:
    case JOB_TYPE::COUNT: break;
    }
    return StatType2914K::Null;
}

int StatType_2914_Manager::GetStatValue(StatType2914K statType) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return 0;
    switch (statType) {
    case StatType2914K::Level: return own->level;
    case StatType2914K::MyungHo: return own->myunghoindex;
    case StatType2914K::Grade: return ToInt(own->grade_2914K);
    default: return 0;
    }
}

std::string StatType_2914_Manager::GetStatKey(StatType2914K statType, bool NeedPureMsg) {
    using enum StatType2914K;
    auto text = [&](const char* pure, const char* usual) {
        return GameMain::GetTranslationFile(NeedPureMsg ? pure : usual);
    };
    switch (statType) {
    case Level: return GameMain::GetTranslationFile("UI.CHARINFO.EXP");
    case Him: return text("SYSTEM.BASIC.STR", "UI.CHARINFO.STR");
    case Min: return text("SYSTEM.BASIC.AG", "UI.CHARINFO.AGI");
    case Con: return text("SYSTEM.BASIC.CON", "UI.CHARINFO.CON");
    case Sword: return text("SYSTEM.BASIC.SWORDPRO", "UI.CHARINFO.SWORDPRO");
    case Knife: return text("SYSTEM.BASIC.KNIFEPRO", "UI.CHARINFO.KNIFEPRO");
    case Spear: return text("SYSTEM.BASIC.SPEARPRO", "UI.CHARINFO.SPEARPRO");
    case Claw: return text("SYSTEM.BASIC.CLAWPRO", "UI.CHARINFO.CLAWPRO");
    case Whepone: return GetStatKey(GetStatType_Whepone(OwnCharacter()), false);
    case MyungHo: return GameMain::GetTranslationFile("UI.CHARINFO.MYEONGHO");
    case Grade: return GameMain::GetTranslationFile("SYSTEM.BASIC.GRADE");
    default: return "";
    }
}
