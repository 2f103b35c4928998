#include "game/GameMain.h"
#include "tables/TableReader.h"
#include "tables/books/TextData_DogamInfo.h"
#include "tables/books/TextData_ItemDogam.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/skills/BuffInfoManager.h"

TextData_ItemDogam& TextDataHolder::GetTextData_ItemDogam() {
    return Held<TextData_ItemDogam>();
}
static const TableResource itemDogam("Harvolen_ItemDogam", TextDataHolder::GetTextData_ItemDogam,
                                     &TextData_ItemDogam::ReadTextData);

bool TextData_ItemDogam::ReadTextData(std::string_view text) {
    dic_ItemDogam.Clear();
    dic_AttainDogam.Clear();
    dic_AttainItemDogam.Clear();
    dic_DogamAbilitys.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* entry = NewRow<_TextData_ItemDogam>();
        row.Read(0, entry->iIndex, entry->iType, entry->iItemIndex);
        entry->strItemName = GameMain::GetTranslationFile(fmt::format("TextData.ItemDogam.Name.{}", row.Id()));
        row.Read(4, entry->iAbility, entry->iStat, entry->iGroupCnt, entry->iBit);
        dic_ItemDogam.Add(row.Id(), entry);
    });
}

void TextData_ItemDogam::DogamAbilitys() {
    dic_DogamAbilitys.Clear();
    for (const auto& [index, isRegistered] : dic_AttainDogam)
        if (const _TextData_ItemDogam* entry = isRegistered ? dic_ItemDogam.Get(index) : nullptr)
            dic_DogamAbilitys.Ensure(entry->iAbility) += entry->iStat;
    if (dic_DogamAbilitys.Count() == 0 || !UIManager::instance->BaseScreenUI_) return;
    if (Ref<BuffInfoManager> bar = UIManager::instance->BaseScreenUI_->BuffInfoManager_) bar->SetBuffIcon();
}

void TextData_ItemDogam::DogamRegist(int index) {
    dic_AttainDogam.Ensure(index) = true;
    const _TextData_ItemDogam* entry = dic_ItemDogam.Get(index);
    if (!entry) return;
    dic_AttainItemDogam.Ensure(entry->iItemIndex) = true;
    if (Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager()) badges->SetDogamRegisterable_Item();
}

// --- The earlier book

TextData_DogamInfo& TextDataHolder::GetTextData_DogamInfo() {
    return Held<TextData_DogamInfo>();
}
TextData_DogamInfo_Reward& TextDataHolder::GetTextData_DogamInfo_Reward() {
    return Held<TextData_DogamInfo_Reward>();
}

struct EffectName {
    int Code;
    const char *Key, *Name;
};
static constexpr EffectName EffectNames[]{
    {5, "72.33", "근거리공격력 +"},
    {6, "73.33", "원거리공격력 +"},
    {7, "74.33", "도술공격력 +"},
    {8, "75.33", "근거리방어력 +"},
    {9, "76.33", "도술방어력 +"},
    {10, "77.34", "체력 +"},
    {11, "78.34", "도력 +"},
    {12, "79.34", "체력 회복제 효율 증가 +"},
    {13, "80.34", "도력 회복제 효율 증가 +"},
    {14, "81.34", "지혜 +"},
    {15, "82.34", "대미지 감소 +"},
    {16, "83.34", "대미지 증가 +"},
    {17, "84.34", "가방 무게 증가 +"},
    {18, "85.34", "소모도력 감소 +"},
    {19, "87.34", "스킬대미지 증가 +"},
    {20, "88.34", "근거리방어력 무시 +"},
    {21, "89.34", "도술방어력 무시 +"},
    {22, "90.34", "용맹 +"},
    {23, "91.34", "신속 +"},
    {24, "92.34", "심력 +"},
    {25, "93.34", "총명 +"},
    {26, "94.34", "매력 +"},
    {27, "95.34", "원거리방어력 +"},
    {28, "96.34", "원거리방어력 무시+"},
    {51, "98.34", "근거리공격력 +"},
    {52, "99.34", "원거리공격력 +"},
    {53, "100.34", "도술공격력 +"},
    {54, "101.34", "근거리방어력 +"},
    {55, "102.34", "도술방어력 +"},
    {56, "103.34", "체력 +"},
    {57, "104.34", "도력 +"},
    {58, "105.34", "체력 회복제 효율 증가 +"},
    {59, "106.34", "도력 회복제 효율 증가 +"},
    {60, "107.34", "대미지 증가 +"},
    {61, "108.34", "대미지 감소 +"},
    {62, "109.34", "공격속도 +"},
    {63, "110.34", "회피율 +"},
    {64, "111.34", "경험치획득량 +"},
    {65, "112.34", "지혜 +"},
    {66, "113.34", "엽전획득량 증가 +"},
    {67, "114.34", "소모도력 감소 +"},
    {68, "115.34", "태조의 가호 소모 감소 +"},
    {69, "116.34", "워프비용 감소 +"},
    {70, "117.34", "일격필살 확률증가 +"},
    {75, "123.34", "스킬대미지 증가 +"},
    {76, "124.34", "근거리방어력 무시 +"},
    {77, "125.34", "도술방어력 무시 +"},
    {78, "126.34", "이동속도 +"},
    {79, "128.34", "용맹 +"},
    {80, "129.34", "신속 +"},
    {81, "130.34", "심력 +"},
    {82, "131.34", "총명 +"},
    {83, "132.34", "매력 +"},
    {84, "133.34", "원거리방어력 +"},
    {85, "134.34", "원거리방어력 무시+"},
    {101, "136.35", "강화 수치 +1"},
    {102, "137.35", "강화 수치 +1~+2"},
    {103, "138.35", "공격 스킬레벨 증가 +"},
    {104, "139.35", "버프 스킬레벨 증가 +"},
    {105, "140.35", "스킬 딜레이 감소 +"},
    {106, "141.35", "디버프 스킬레벨 증가 +"},
    {107, "142.35", "패시브 스킬레벨 증가 +"},
    {151, "144.35", "태조의 가호 상자 +"},
    {201, "145.35", "팔괘석 획득 +"},
    {202, "146.35", "패키지 아이템 획득 +"},
    {203, "147.35", "캐릭터 슬롯 추가 +"},
    {204, "148.35", "스탯 초기화 +"},
    {205, "149.35", "스킬 초기화 +"},
    {206, "150.35", "엽전 교환권 +"},
    {207, "151.35", "다이아 교환권 +"},
};
