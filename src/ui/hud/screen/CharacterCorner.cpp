/*
 * Draws what the player's character is and does at present. The methods keep no copy of that
 * state, so SetUI_Char, SetUI_PCMoveType and InitEightstoneSet must be called again after a
 * change, while the coordinates follow through a listener on FieldNews.
 */
#include "ui/hud/screen/CharacterCorner.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/social/PlayerLists.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static void Draw(const Ref<Image>& image, const std::string& sprite, AtlasType atlas) {
    if (image) image->SetSprite(UIManager::instance->GetSprite(sprite, atlas));
}

void CharacterCorner::SetUI_Char() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    if (own->groupJob_2914K == PCGroupJob_2914K::SinSeon) { // has no class any more, and keeps his face
        WriteText(Text_GroupJob, Words("SYSTEM.GROUBJOB.SINSUN"));
        WriteText(Text_Grade, Words("SYSTEM.NONE"));
        WriteText(Text_Job, Words("SYSTEM.NONE"));
    } else {
        WriteText(Text_GroupJob, Words("Data.Grade.1"));
        WriteText(Text_Grade, GameNames::GetGrade(own->grade_2914K));
        WriteText(Text_Job, GameNames::GetJobStr(own->_Job));
        // The name must match a sprite in the atlas: "CharFace_", the class as EnumName gives it,
        // and "_Woman" for a woman only.
        const std::string face = "CharFace_" + EnumName(own->_Job) + (own->sex == PCSex::Woman ? "_Woman" : "");
        PlayerLists::ShowFace(Image_Charface, UIManager::instance->GetSprite(face, AtlasType::BundleIconAtlas),
                              own->GetName(), Ref<Text>());
    }
    // Done for SinSeon too, as _Job is still read. Without texts for the class the attack button
    // keeps its picture.
    if (const ClassTexts* texts = ClassTexts::Of(ToInt(own->_Job)))
        Draw(Screen().Image_Attack, texts->AttackButton, AtlasType::BundleBaseScreenAtlas);
    WriteText(Text_Sex, PlayerLists::Sex(ToInt(own->sex)));
}

// The tile's third number is left out: X 12 and Y 30 give "(12 , 30)".
void CharacterCorner::ShowCoordinates(const Int3& tile) {
    WriteText(Text_DestPos, fmt::format("({} , {})", tile.X, tile.Y));
}
static const int coordinatesFollow = FieldNews::OwnTileChanged.Add([](const Int3& tile) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowCoordinates(tile);
});

// If he neither runs nor walks, the last icon stays.
void CharacterCorner::SetUI_PCMoveType() {
    const Ref<PC> own = OwnCharacter();
    if (own && own->IsRunning()) Draw(Image_MoveType, "Icon_Etc02", AtlasType::BundleIconAtlas);
    if (own && own->IsWalking()) Draw(Image_MoveType, "Icon_Etc01", AtlasType::BundleIconAtlas);
}

// --- Eight stones

void CharacterCorner::InitEightstoneSet() {
    Draw(Image_EightStone, Game().eightStone_SetType == StoneBoard::White ? "eightstone_White" : "eightstone_Black",
         AtlasType::BundleIconAtlas);
}

void CharacterCorner::ChangeEightStone() {
    // The new board is worked out from the stored one, so until eightStone_SetType changes, a
    // second click asks for the same board again.
    const bool isWhite = Game().eightStone_SetType == StoneBoard::White;
    Game().networkMain->EightStoneSet(isWhite ? StoneBoard::Black : StoneBoard::White);
}
