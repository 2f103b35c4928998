// The classes: masks that stand for several classes at once, their names and their icons.
#include "game/rules/CharacterRules.h"

#include "engine/ui/Dropdown.h"
#include "game/rules/OpenClasses.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClassMask.h"
#include "tables/TextDataHolder.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool CharacterRules::CheckJobBit_New(int checkBit) {
    const Ref<PC> own = OwnCharacter();
    // As long as there is no own character, only the mask for all classes passes.
    return own ? CheckJobBit_New(checkBit, own->Job()) : checkBit == EveryClass;
}
bool CharacterRules::CheckJobBit_New(int checkBit, ::PCJob PCJob) {
    return checkBit == EveryClass || HasClass(checkBit, static_cast<int>(PCJob));
}

std::string CharacterRules::GetJobName_Bit(int checkBit) {
    // This mask gives one word without a blank behind it, unlike the names gathered below. A mask
    // in which no class is found gives an empty string.
    if (checkBit == EveryClass) return Words("UI.Setting.Acquire.Entire");
    std::string names;
    for (int job = 1; job <= ClassTexts::Count; ++job)
        if (HasClass(checkBit, job)) names += Words(ClassTexts::Of(job)->Term) + " ";
    return names;
}
std::string CharacterRules::GetJobString(int iJob) {
    const ClassTexts* texts = ClassTexts::Of(iJob);
    return texts ? Words(texts->Name) : "";
}
std::string CharacterRules::GetJobExplain(int iJob) {
    const ClassTexts* texts = ClassTexts::Of(iJob);
    return texts ? Words(texts->Term + std::string("_EXPALN")) : "";
}
std::string CharacterRules::GetJobIcon(::PCJob PCJob) {
    const ClassTexts* texts = ClassTexts::Of(static_cast<int>(PCJob));
    return texts ? texts->Icon : "";
}

// The order of this list ties the dropdown to the classes: SetJobDropdown adds its labels in this
// order behind the first choice, and IsForChosenJob reads the choice back by it. If classes 1, 2
// and 4 are open, choice 3 is place 2 in the list, which is class 4.
static List<int> OpenJobs() {
    List<int> jobs;
    for (int job = 1; job <= ClassTexts::Count; ++job)
        if (IsClassOpen(::PCJob{job})) jobs.Add(job);
    return jobs;
}
void CharacterRules::SetJobDropdown(const Ref<Dropdown>& dropdown) {
    List<std::string> labels{Words("UI.Transform.Entire")};
    for (int job : OpenJobs()) labels.Add(GetJobString(job));
    dropdown->SetOptions(labels);
}
bool CharacterRules::IsForChosenJob(const Ref<Dropdown>& dropdown, int job) {
    const int place = dropdown->Value() - 1;
    if (job == 0 || place < 0) return true; // the first choice stands for all classes
    // The list is worked out anew here, so it fits the labels only while the same classes are open
    // as when SetJobDropdown filled them. A choice beyond its end hides nothing.
    const List<int> jobs = OpenJobs();
    return !jobs.Has(place) || jobs[place] == job;
}
