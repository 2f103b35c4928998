// How a player changes his look: the change is prepared in transformReady, and carried out when a task for it begins.
// It names the player whom it is for, by his id in the field: what was meant for somebody else is dropped.
// Only one is prepared at a time: a later one takes its place, so that the first task that begins carries out the
// latest change, and a second one finds nothing to do. Awakenings, and changes that aren't to happen at once, get no
// task. They wait there for that of the next change.
#include "game/News.h"
#include "game/Settings.h"
#include "map/EffectEndEvent.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "world/CharacterTask.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The row of the look that was prepared; 0 is the usual one.
int LookAfter(const TransformReady& ready, const PC& player) {
    if (ready._b_Ready_Awake() || ready._b_Ready_AwakeRevert()) return ready._i32AwakePcIndex;
    if (ready.TransformIndex == 0) return ready.Pcindex;
    if (player.HidesOwnTransformation()) return 0;
    return TextDataHolder::GetTextData_TransformInfo().GetPcInfoIndex(ready.TransformIndex);
}

void Queue(PC& player) {
    const bool isFree = player.taskQueue.Empty();
    player.taskQueue.Add(std::make_shared<TaskTrans>(player.transformInfo));
    if (isFree) player.OnNextTask();
}
} // namespace

bool PC::AreTransformationsOff() {
    return Settings::Transform_Off.IsOn();
}
bool PC::HidesOwnTransformation() const {
    return myType == CharacterType::YOU && Settings::Convenience_TransformSetting.IsOn();
}

void PC::CharTransform(int sid, int SkinId, uint32_t target, int newPcIndex, PCGrade_2914K newPCGrade,
                       bool bImediatlyChange) {
    if (newPCGrade != PCGrade_2914K::NULL_) grade_2914K = newPCGrade;
    if (target != unique) return transformReady.ReSet();
    transformReady.Ready_Transform(target, sid, SkinId, newPCGrade, newPcIndex);
    if (bImediatlyChange) Queue(*this);
}

void PC::RevertCharTransform(uint32_t target, int RevertPcindex) {
    if (target != unique) return transformReady.ReSet();
    transformReady.Ready_Revert(target, RevertPcindex);
    Queue(*this);
}

void PC::CharTransform_Awake(bool bAwake, int i32AwakeIndex, bool bIsEnd, uint32_t target, int newPcIndex) {
    if (transformReady._ReadyedUique != unique) transformReady.ReSet();
    transformReady.Ready_Awake(target, bAwake, i32AwakeIndex, bIsEnd, newPcIndex);
}

void PC::TransformProcess(TransformInfo& form) {
    const TransformReady ready = transformReady;
    transformReady.ReSet();
    if (ready._ReadyedUique != unique) return;

    if (ready._b_Ready_Awake())
        SetAwakeEffect(ready._AwakeIndex, ready._bAwakeEnd);
    else
        SetAwakeEffect(form.i32AwakeTransIndex, form.i32AwakeTransPageEnd);
    pcIndex = LookAfter(ready, *this);
    if (ready._b_Ready_Transform()) {
        form.iTransformID = ready.TransformIndex;
        form.iSkinID = ready.SkinIndex;
        if (ready.PCGrade != PCGrade_2914K::NULL_) grade_2914K = ready.PCGrade;
    }
    ChangeChar();
    if (myType == CharacterType::YOU) News::Tell(Refresh::Look);
}

bool PC::IsSeenPlainly() const {
    constexpr auto EventDungeon = ToInt(Enum_DungeonType::Event); // its id is the number of its kind
    return myType != CharacterType::YOU && Game().dungeonCurID == EventDungeon;
}

void PC::EndAwakeEffect() {
    if (const Ref<EffectEndEvent> glow = std::exchange(transformInfo->Effect_Awaking, nullptr)) glow->PoolMe();
}
void PC::SetAwakeEffect(int i32AwakeTransIndex, bool i32AwakeTransPageEnd) {
    EndAwakeEffect();
    const auto* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(i32AwakeTransIndex);
    if (i32AwakeTransIndex == 0 || !row) return;
    const bool isComplete = i32AwakeTransPageEnd && !row->_str_EffectName_Awakeing_End.empty();
    const std::string& name = isComplete ? row->_str_EffectName_Awakeing_End : row->_str_EffectName_Awakeing_NotEnd;
    if (name.empty()) return;
    const Ref<EffectEndEvent> glow = Game().OutPoolEffect(this, name, bottomPos->Position(), {}, Vector3::One, true);
    if (glow) glow->WaitTime = 0; // lasts as long as the awakening
    transformInfo->Effect_Awaking = glow;
}
