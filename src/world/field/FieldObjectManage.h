// The registry of the field: everything that stands there by its id, the own character, and what changes many of them
// at once. It lives as long as the client. Pets aren't in it: their owners keep them.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "world/field/ItemManage.h"
#include "world/field/OccupiedManage.h"

#include <optional>

class Clickable;
class GOPoolManager;
class ModelSocket;
class PC;
struct BalanceInfo;
struct Munpa_Info;
struct MunpaInfo;
struct SP_Appear;
struct SP_CHARACTER_UPGRADE;
struct SP_MyCharacterInfo_New;
enum class CharacterType : int32_t;
enum class PCGrade_2914K : int32_t;
enum class SinsuType : int32_t;

class FieldObjectManage {
public:
    // --- The registry (FieldObjectManage.cpp)
    Ref<PC> GetMyPC(); // for this class; everybody else asks OwnCharacter, below
    void RemoveFieldObject(uint32_t unique);
    void RemoveAllFieldObject(); // all but the own character
    void PoolObject(CharacterType type, const Ref<Clickable>& object);
    void ComputeHeightAllFieldObject(); // puts all on the ground, which is another one now
    void CreateModelAfterimage(const Ref<ModelSocket>& modelSocket);
    void SetVolume(); // the sounds of steps take over what the player has set
    float GetVolumeByCharacterType(CharacterType characterType);

    // --- The own character (FieldObjectManage_MyCharacter.cpp)
    void CreateMyCharacter_New(const SP_MyCharacterInfo_New& packet);
    // The server has sent its stats anew. NeedAlram: tells the player what has changed.
    void StatUpdate_New(const BalanceInfo& balanceInfo, bool NeedAlram = true);
    void SetMyAppear(); // puts it on its map, where the player can move it

    // --- Other players (FieldObjectManage_OtherPC.cpp)
    void CreatePC_New(const SP_Appear& seen);                       // one comes into view
    void MunpaAppear(uint32_t unique, const Munpa_Info& munpaInfo); // he belongs to this clan now
    void SetPlayerController(uint32_t unique);             // gives the figure the body and the model of its pcIndex
    void ChgCharactor(const SP_CHARACTER_UPGRADE& packet); // a player has reached a new grade, and a new body
    // The same, by an operator.
    void Test_ChgCharactor(uint32_t unique, int iGroupJob, int iJob, int iGrade, int sex, int pcIndex);

    // --- Occupied tiles and refused moves (FieldObjectManage_Occupied.cpp)
    void RefreshOccupiedBlocks(); // finds anew who stands where
    // A step was refused: the character stays on x, y. result: why, which only the log tells.
    void MoveFailPC(uint32_t unique, int x, int y, int result);

    // --- What the own character sees, attackers, marks (FieldObjectManage_View.cpp)
    // Whether the target's tile is in view from the center. FOVSize: how far one sees, as protocol/ViewDistance.h
    // counts.
    static bool CheckIsometricFOV(int FOVSize, int centerX, int centerY, int targetX, int targetY);
    void FOVProcess();                                          // removes what is out of view
    static float DistanceInTiles(const Int3& a, const Int3& b); // cut down to one decimal
    // The search panel lists somebody, or doesn't any more. place: in list_Research.
    void AddSearched(const Ref<Clickable>& found, float distance);
    void RemoveSearched(int place);
    void Reserch_DistanceCheck();                  // measures list_ReserchDistance anew
    void AttackerSet(bool bAdd, uint32_t aUnique); // whether it counts as an attacker of the own character
    void SetAttackerList(uint32_t aUnique);        // aUnique has hit the own character; ignored while it is out of view
    // These show all marks of a kind anew: of quests, of clans and of the party.
    void SetNpcQuestIcon();
    void PCMunpaIconUpdate();
    void PCPartyIconUpdate();
    void RenewNameColours(); // after the own faction or the ground has changed
    void SetVillain(uint32_t FieldUnique, bool IsVillain);

    // --- Buffs and changes of look (FieldObjectManage_ApplyBuff.cpp)
    // remainTime: milliseconds; 0: the buff's usual time.
    void AddApplyBuff(int i32BuffTextDataIndex, uint32_t target, uint32_t remainTime);
    void RemeveApplyBuff(int buff, uint32_t target);         // target: who has it, by his id in the field
    void CheckRemeveApplyBuff();                             // removes what should have ended long ago, from everybody
    void ApplyBuffReleaseCheck(uint32_t target);             // the same, from one character
    void RemeveSpecialSkillBuff(int state, uint32_t target); // such as a stun
    // How a player looks from now on: transformed, or in the plain body of his new grade.
    struct LookChange {
        int Form = 0, Skin = 0, Awakening = 0; // the transformation, its skin, and the step of its awakening
        int Body = 0;                          // without a transformation
        std::optional<PCGrade_2914K> NewGrade;
        bool IsAtOnce = true; // otherwise it waits for the next change that is
    };
    void CharTransform(uint32_t target, const LookChange& change);
    void RevertCharTransform(uint32_t target, int RevertPcindex); // back to this body
    // Gives a player a divine beast, see PC::SetSummonSinSu_New. DataArr: its place; iAwaken: the step of its
    // awakening.
    void AddApply_SinSu(int beast, int skinindex, uint32_t target, int DataArr, SinsuType sinsuType, int iAwaken);

    Dictionary<uint32_t, Ref<Clickable>> liveFieldDic;
    Ref<PC> myPC;
    OccupiedManage _OccupiedManage;
    ItemManage itemManage;
    // Who has hit the own character, and until when that counts as recent, in game time. He stays an attacker after
    // that, until he leaves the field.
    Dictionary<uint32_t, float> dic_Attacker;
    float lastAttackedAt = -1000;                // game time; by anybody, even if he is dead by now
    Dictionary<uint32_t, float> dic_SelfDefense; // whom the own character may hit back, and until when in real time
    // What the search panel lists, the nearest first, and the distance of each. AddSearched and RemoveSearched keep
    // both in step.
    List<Ref<Clickable>> list_Research;
    List<float> list_ReserchDistance;

    Ref<GOPoolManager> PCPoolManager, NPCPoolManager, FieldItemPoolManager, PetPoolManager, ModelAfterimagePoolManager;

private:
    bool TakeOverMyCharacter(uint32_t unique);
    void MakeMyCharacter(const SP_MyCharacterInfo_New& packet);
};

// The own character. Null before it is made, which the log then tells, and before there is a field.
Ref<PC> OwnCharacter();
bool IsOwnName(const std::string& name);  // whether the player himself is meant by a line, a letter or a ranking
std::shared_ptr<MunpaInfo> OwnClanInfo(); // its clan; none without one
uint32_t OwnClanUnique();                 // 0 without one
