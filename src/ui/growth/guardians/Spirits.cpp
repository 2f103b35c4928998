/*
 * Answers the same questions about guardians and transforms, each from its own tables and its own
 * part of the player's data. One object for each kind, without any fields, stands behind
 * Spirits::Guardians and Spirits::Transforms, so a window written against the interface can work
 * with either. Find wraps a table row and Held wraps the player's entry; both results contain
 * references to the data they were made from. Nothing is cached here, so the answers follow the
 * state in Game() at the time of the call. SetCount writes to that state, and Held and AllHeld
 * read it back.
 */
#include "ui/growth/guardians/Spirits.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "game/state/NewPieces.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/TextColours.h"
#include "protocol/SpiritUse.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Control_TransformInfo_Combine.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
class AllGuardians : public Spirits {
public:
    // An index without a row gives an empty result, so callers must test it before they use a
    // field.
    std::optional<Spirit> Find(int index) const override {
        const _TextData_SinSuInfo* row = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(index);
        if (!row) return {};
        // Spirit::Model is a reference, so the empty string for a row without models must outlive
        // this call. A local string that isn't static would leave the reference dangling.
        static const std::string none;
        // The initialisers must stay in the order in which Spirit declares its members, or this
        // doesn't compile. Name is copied, but Icon, Effects, Awakenings, Model and StepEffects
        // only refer to their source, so a Spirit mustn't be kept longer than the table. EveryJob
        // is -1, which has all bits set, so a test for the bit of any class succeeds.
        return Spirit{.Index = row->iSinSu_Index,
                      .Grade = row->iSinSu_Class,
                      .Attack = row->iSinSu_AttackType,
                      .Jobs = Spirit::EveryJob,
                      .Name = row->GetName(),
                      .Icon = row->strSinSu_Icon,
                      .Effects = row->List_SinSuEff,
                      .Awakenings = row->List_AwakeningIndex,
                      .Model = row->strSinSu_Model.Empty() ? none : row->strSinSu_Model[0],
                      .Skill = row->iSinSu_AwakeningSkillIndex,
                      .SkillStep = row->iSinSu_AwakeningSkillActivate,
                      .StepEffects = row->List_AwakenEffect};
    }
    List<int> All() const override {
        return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Keys();
    }
    // Find gives a pointer to the shared pointer in the dictionary, hence the double dereference.
    // Count, Step and Engraved are copies from this moment, while Nature refers to the entry
    // itself. Fetch the result anew rather than keep it while the held data may change.
    std::optional<HeldSpirit> Held(int index) const override {
        const auto* held = Game().dicSinSu_HoldData.Find(index);
        if (!held) return {};
        return HeldSpirit{.Count = (*held)->iSinSu_Cnt,
                          .Step = (*held)->_i32AwakeStep,
                          .Nature = (*held)->dic_SinSungStat,
                          .Engraved = (*held)->_i32EngraveIndex};
    }
    List<int> AllHeld() const override { return Game().dicSinSu_HoldData.Keys(); }
    const char* WhyNotUse(int index) const override { return WhyNotUseGuardian({.IsHeld = Held(index).has_value()}); }
    // Only the first place of the summoned guardians counts. Before the player's character exists
    // the answer is 0, the same as for no guardian.
    int InUse() const override {
        const Ref<PC> own = OwnCharacter();
        return own ? own->Arr_SummonSinSu[0].iSinSuID : 0;
    }
    int Worn() const override { return Game()._iSinsu_SkinIndex; }
    const Dictionary<int, List<int>>& Unseen() const override { return NewPieces::Of(enum_UICon::UICon_Suho); }
    int AwakeningPoints(int grade) const override {
        return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinsuAwakenCost.Get(grade);
    }
    const List<int>& Attained() const override { return Game().listSinSu_SuJibAttain; }
    // Changes the entry in Game(), which is why the method can be const. An entry that exists
    // keeps its step, nature and engraving, since only the index and the count are written. A
    // count of 0 doesn't remove it: Held then still gives a result, with Count 0, and AllHeld
    // still lists the index.
    void SetCount(int index, int count) const override {
        auto& held = Game().dicSinSu_HoldData.Ensure(index);
        // A new slot holds a null pointer. It has to be filled before the writes below, and Held
        // relies on this too, because it dereferences the pointer without a test.
        if (!held) held = std::make_shared<SinSuData>();
        held->iSinSu_Index = index;
        held->iSinSu_Cnt = count;
    }
    std::shared_ptr<Sprite> Portrait(const Spirit& spirit) const override {
        return UIManager::instance->GetSprite(spirit.Icon, AtlasType::BundleSinsu);
    }
    std::shared_ptr<Sprite> Art(const std::string& name) const override {
        return UIManager::instance->GetSprite("Sinsu_" + name, AtlasType::BundleSinsu);
    }
};

// Differs from the guardians mainly in three things: a transform can be limited to certain
// classes, the player's own look is listed among the transforms, and the one in use can be marked
// as worn.
class AllTransforms : public Spirits {
public:
    bool IsOwnLook(int index) const override { return index == OwnLook; }
    std::optional<Spirit> Find(int index) const override {
        const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index);
        if (!row) return {};
        // As with the guardians, the order of the initialisers is fixed and the references point
        // into the table. Here Jobs comes from the row, and Model is a single string, so no
        // substitute for an empty list is needed.
        return Spirit{.Index = row->iTransform_Index,
                      .Grade = row->iTransform_Class,
                      .Attack = row->iTransform_AttackType,
                      .Jobs = row->iTransform_Job,
                      .Name = row->GetName(),
                      .Icon = row->strTransform_Icon,
                      .Effects = row->List_TransformEff,
                      .Awakenings = row->List_AwakeningIndex,
                      .Model = row->strTransform_Model,
                      .Skill = row->iTransform_AwakeningSkillIndex,
                      .SkillStep = row->iTransform_AwakeningSkillActivate,
                      .StepEffects = row->List_AwakenEffect};
    }
    List<int> All() const override {
        return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Keys();
    }
    std::optional<HeldSpirit> Held(int index) const override {
        const auto* held = Game().dicTransform_HoldData.Find(index);
        if (!held) return {};
        return HeldSpirit{.Count = (*held)->iTransform_Cnt,
                          .Step = (*held)->_i32AwakeStep,
                          .Nature = (*held)->dic_SinSungStat,
                          .Engraved = (*held)->_i32EngraveIndex};
    }
    List<int> AllHeld() const override { return Game().dicTransform_HoldData.Keys(); }
    // The own look is reported as not held, even if the held data should contain an entry for it.
    // An index without a table row counts as not fit for the class, and the test of spirit must
    // come first, because Fits needs a Spirit.
    const char* WhyNotUse(int index) const override {
        const auto spirit = Find(index);
        return WhyNotUseTransform({.IsHeld = index != OwnLook && Held(index).has_value(),
                                   .IsForClass = spirit && Control_TransformInfo_Combine::Fits(*spirit)});
    }
    // A character that isn't transformed may have no transformInfo, so both pointers are tested
    // before the number is read.
    int InUse() const override {
        const Ref<PC> own = OwnCharacter();
        return own && own->transformInfo ? own->transformInfo->iTransformID : 0;
    }
    int Worn() const override { return Game()._iTransform_SkinIndex; }
    // With Worn() 0 and InUse() 1005, 1005 is marked. Once the player wears the look 1007, only
    // 1007 is marked, although 1005 is still in use.
    bool IsMarkedWorn(int index) const override { return index == (Worn() != 0 ? Worn() : InUse()); }
    const Dictionary<int, List<int>>& Unseen() const override { return NewPieces::Of(enum_UICon::UICon_Transform); }
    int AwakeningPoints(int grade) const override {
        return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformAwakenCost.Get(grade);
    }
    const List<int>& Attained() const override { return Game().listTransform_SuJibAttain; }
    // Works like the guardians' SetCount: it creates the entry if needed, leaves the other values
    // of an existing one alone and keeps an entry whose count is 0.
    void SetCount(int index, int count) const override {
        auto& held = Game().dicTransform_HoldData.Ensure(index);
        if (!held) held = std::make_shared<TransformData>();
        held->iTransform_Index = index;
        held->iTransform_Cnt = count;
    }
    // The player's own look has a different portrait for each class and sex.
    std::shared_ptr<Sprite> Portrait(const Spirit& spirit) const override {
        std::string name = spirit.Icon;
        // For other transforms, and for the own look while there is no character yet, own is null
        // and the icon from the table stays.
        if (const Ref<PC> own = spirit.Index == OwnLook ? OwnCharacter() : nullptr) {
            const ClassTexts* texts = ClassTexts::Of(ToInt(own->_Job));
            // If the class has the portrait text "X", a man gets Portrait_Trans1001_X_man. Without
            // texts for the class the middle part and its underscore both drop out, which gives
            // Portrait_Trans1001_man.
            name = fmt::format("Portrait_Trans1001_{}{}", texts ? texts->Portrait + std::string("_") : "",
                               own->sex == PCSex::Man ? "man" : "woman");
        }
        return UIManager::instance->GetSprite(name, AtlasType::BundleTransform);
    }
    std::shared_ptr<Sprite> Art(const std::string& name) const override {
        return UIManager::instance->GetSprite("Transform_" + name, AtlasType::BundleTransform);
    }
};
} // namespace

// Only the colour depends on IsSold: a spirit with EventGrade is painted as a normal one, any
// other in its own grade. Grade itself isn't changed.
void Spirit::ShowName(const Ref<Text>& label) const {
    label->SetText(Name);
    PaintInGrade(label, IsSold() ? ToInt(enum_ItemRank_Harvolen::Normal) : Grade);
}

// The object is created on the first call and lives until the program ends, so callers may keep
// the reference. The protected destructor prevents deleting it through the interface.
const Spirits& Spirits::Guardians() {
    static const AllGuardians all;
    return all;
}
const Spirits& Spirits::Transforms() {
    static const AllTransforms all;
    return all;
}
