// The character's face, its eight stones, and switches with which developers try other characters.
#include "ui/hud/screen/CharacterCorner.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameOption.h"
#include "game/texts/GameNames.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/camera/SceneCameras.h"
#include "world/field/FieldObjectManage.h"

namespace {
void Draw(const Ref<Image>& image, const std::string& sprite, AtlasType atlas) {
    if (image) image->SetSprite(UIManager::instance->GetSprite(sprite, atlas));
}
// The value after this one. After the last value comes the first one again.
template <typename T>
T NextOf(T value, T first, T last) {
    return value >= last ? first : T{ToInt(value) + 1};
}
} // namespace

void CharacterCorner::SetUI_Char() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    if (own->groupJob_2914K == PCGroupJob_2914K::SinSeon) {
        WriteText(Text_GroupJob, GameMain::GetTranslationFile("SYSTEM.GROUBJOB.SINSUN"));
        WriteText(Text_Grade, GameMain::GetTranslationFile("SYSTEM.NONE"));
        WriteText(Text_Job, GameMain::GetTranslationFile("SYSTEM.NONE"));
    } else {
        WriteText(Text_GroupJob, GameMain::GetTranslationFile("Data.Grade.1"));
        WriteText(Text_Grade, GameNames::GetGrade(own->grade_2914K));
        WriteText(Text_Job, GameNames::GetJobStr(own->_Job));
        Draw(Image_Charface, "CharFace_" + EnumName(own->_Job) + (own->sex == PCSex::Woman ? "_Woman" : ""),
             AtlasType::BundleIconAtlas);
    }
    // The weapon of each class.
    static constexpr const char* weapons[] = {"Sword", "Bow", "Fan", "Spear", "Needle", "Claw", "Gun"};
    if (own->_Job >= JOB_TYPE::SWORDMAN && own->_Job <= JOB_TYPE::GUNNER)
        Draw(Screen().Image_Attack, std::string("Base_AttackButton_") + weapons[ToInt(own->_Job) - 1],
             AtlasType::BundleBaseScreenAtlas);
    WriteText(Text_Sex, PlayerLists::Sex(ToInt(own->sex)));
}

void CharacterCorner::ShowCoordinates(const Int3& tile) {
    WriteText(Text_DestPos, fmt::format("({} , {})", tile.X, tile.Y));
}

void CharacterCorner::SetUI_PCMoveType() {
    const Ref<PC> own = OwnCharacter();
    if (own && own->IsRunning()) Draw(Image_MoveType, "Icon_Etc02", AtlasType::BundleIconAtlas);
    if (own && own->IsWalking()) Draw(Image_MoveType, "Icon_Etc01", AtlasType::BundleIconAtlas);
}

// --- Eight stones

void CharacterCorner::InitEightstoneSet() {
    Draw(Image_EightStone, Game().eightStone_SetType == Character::WhiteBoard ? "eightstone_White" : "eightstone_Black",
         AtlasType::BundleIconAtlas);
}

void CharacterCorner::ChangeEightStone() {
    if (Requests::IsAwaited(PROTOCOL::CM_EIGHTSTONE_SET)) return;
    const auto choose = [](int type) { Game().eightStone_SetType = type; };
    const int before = Game().eightStone_SetType;
    const int next = before == Character::WhiteBoard ? Character::BlackBoard : Character::WhiteBoard;
    choose(next); // counts at once; undone if the server refuses
    Requests::Ask(
        Screen(), [next] { Game().networkMain->EightStoneSet(next); },
        [choose, before](RequestEnd how) {
            if (how != RequestEnd::Answered) choose(before);
        });
}

// --- Switches for developers

void CharacterCorner::Click_GroupJob() {
    OwnCharacter()->groupJob_2914K =
        NextOf(OwnCharacter()->groupJob_2914K, PCGroupJob_2914K::Normal, PCGroupJob_2914K::SinSeon);
    CharChange();
}
void CharacterCorner::Click_Grade() {
    OwnCharacter()->grade_2914K =
        NextOf(OwnCharacter()->grade_2914K, PCGrade_2914K::GRADE_TYPE_1dan, PCGrade_2914K::LAST);
    CharChange();
}
void CharacterCorner::Click_Job() {
    OwnCharacter()->_Job = NextOf(OwnCharacter()->_Job, JOB_TYPE::SWORDMAN, JOB_TYPE::MONK);
    CharChange();
}
void CharacterCorner::Click_Sex() {
    OwnCharacter()->sex = NextOf(OwnCharacter()->sex, PCSex::Man, PCSex::Woman);
    CharChange();
}
void CharacterCorner::CharChange() {
    const Ref<PC> own = OwnCharacter();
    Game().networkMain->SendTestChangeCharctor(static_cast<int>(own->groupJob_2914K), static_cast<int>(own->_Job),
                                               static_cast<int>(own->grade_2914K), static_cast<int>(own->sex));
    SetUI_Char();
    Move_TypeReSet();
}
void CharacterCorner::Click_MoveType() {
    const int type = static_cast<int>(OwnCharacter()->myMovementType) + 1;
    Game().networkMain->SendMoveTypeChange(static_cast<MovementType>(type));
}
void CharacterCorner::Move_TypeReSet() {
    Game().networkMain->SendMoveTypeChange(MovementType::Walking);
}

void CharacterCorner::SetTestButtonCon(bool bInit) {
    if (!TestButtonCon) return;
    TestButtonCon->SetActive(Game().gameOption->OnViewDebug);
    isTestPanelOpen = !bInit && !isTestPanelOpen;
    constexpr float OutOfSight = -270;
    TestButtonCon->Rectangle()->SetAnchoredPosition({isTestPanelOpen ? 0 : OutOfSight, 0});
    if (Image_TestBtnCon)
        Image_TestBtnCon->Object().SetLocalRotation(Quaternion::Euler(0, 0, isTestPanelOpen ? 0 : 180));
}

void CharacterCorner::ClickFrameTest() {
    ShowPart(SceneCameras::PostProcess_Normal, !IsShown(SceneCameras::PostProcess_Normal));
}
