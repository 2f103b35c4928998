// Sprites of the atlases, and the pictures and figures of characters.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/framework/Delegates.h"

class SceneObject;
class _TextData_ItemInfo_New;
struct BuffPicture;
struct Sprite;
enum class AtlasType : int32_t;
enum class CharacterType : int32_t;
enum class PCJob : int32_t;

class UISprites {
public:
    // Null if the atlas doesn't have it. A name that was found once stands for the same sprite in all atlases.
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    // The same for callers that may have no window manager yet, such as developers' tools.
    static std::shared_ptr<Sprite> AnySprite(const std::string& strKey, AtlasType atlasType);
    // A large picture behind a window or an advertisement: that of the image pack, or else the interface's own.
    static std::shared_ptr<Sprite> Background(const std::string& name);
    std::shared_ptr<Sprite> GetSprite(const BuffPicture& picture);
    std::shared_ptr<Sprite> GetSprite(const _TextData_ItemInfo_New& item); // the item alone, without a cell
    std::shared_ptr<Sprite> GetJobIcon(PCJob job); // the weapon of the class; Game().GetJobIcon names its own icon
    std::shared_ptr<Sprite> GetMunpaIcon(int munpaIconID); // the inner symbol of a clan's mark
    // The face and the figure of a player's character. index: his look, a row in the table of characters.
    std::shared_ptr<Sprite> GetCharProfileImage(int index);
    std::string GetCharSpineName(CharacterType characterType, int index);
    // Loads the figure of a character and puts it into `parent`, which takes a while. The function is called when it is
    // there, but not if that parent had the figure already.
    void GetSpine(const std::string& fileName, const Ref<SceneObject>& parent, Dele_GetSpine_Cor Dele_AfterSpine);
    void GradeEffectOn(int iGrade, const List<Ref<SceneObject>>& effects); // shows the one of this grade, if it has one

    Dictionary<std::string, std::shared_ptr<Sprite>> dicSprite; // the sprites that have been found, by name
    Dictionary<std::string, Ref<SceneObject>> dic_SpineChar;    // the last figure that was made, by the name of its art
    RunningRoutine bundleCoroutine;

private:
    Routine PlaceSpine(std::string fileName, Ref<SceneObject> parent, Dele_GetSpine_Cor placed);
};
