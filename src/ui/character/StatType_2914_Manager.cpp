#include "ui/character/StatType_2914_Manager.h"

#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

StatType2914K StatType_2914_Manager::GetStatType_Whepone(const Ref<PC>& pC) {
    using enum StatType2914K;
    if (!pC) return Null;
    switch (pC->_Job) {
    case JOB_TYPE::SWORDMAN: return Sword;
    case JOB_TYPE::ARCHER: return Knife;
    case JOB_TYPE::MAGICIAN: return Spear;
    case JOB_TYPE::MONK:
    case JOB_TYPE::DOCTOR:
    case JOB_TYPE::FIGHTER:
    case JOB_TYPE::GUNNER: return Claw;
    default: return Null;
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
    case Whepone: return GetStatKey(GetStatType_Whepone(Game()._FieldObjectManage->GetMyPC()), false);
    case MyungHo: return GameMain::GetTranslationFile("UI.CHARINFO.MYEONGHO");
    case Grade: return GameMain::GetTranslationFile("SYSTEM.BASIC.GRADE");
    default: return "";
    }
}
