// The classes: masks that stand for several classes at once, their names and their icons.
#include "game/rules/CharacterRules.h"

#include "engine/ui/Dropdown.h"
#include "game/GameMain.h"
#include "game/rules/OpenClasses.h"
#include "protocol/ClassMask.h"
#include "tables/TextDataHolder.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
struct ClassTexts {
    const char *Name, *MaskName, *Icon;
};
// Classes are numbered from 1; the first entry is class 1.
constexpr ClassTexts Texts[] = {
    {"SYSTEM.BASIC.JOB.SWORDMAN", "SYSTEM.BASIC.JOB.SWORD", "Job_Sword"},
    {"SYSTEM.BASIC.JOB.ARCHER", "SYSTEM.BASIC.JOB.ARCHER", "Job_Archer"},
    {"SYSTEM.BASIC.JOB.MAGICIAN", "SYSTEM.BASIC.JOB.MAGICIAN", "Job_Sorcerer"},
    {"SYSTEM.BASIC.JOB.MONK", "SYSTEM.BASIC.JOB.MONK", "Job_Monk"},
    {"SYSTEM.BASIC.JOB.DOCTOR", "SYSTEM.BASIC.JOB.DOCTOR", "Job_Doctor"},
    {"SYSTEM.BASIC.JOB.FIGHTER", "SYSTEM.BASIC.JOB.FIGHTER", "Job_Fighter"},
    {"SYSTEM.BASIC.JOB.GUNNER", "SYSTEM.BASIC.JOB.GUNNER", "Job_Gunner"},
};
constexpr int Classes = std::size(Texts);

const ClassTexts* TextsOf(int job) {
    return job >= 1 && job <= Classes ? &Texts[job - 1] : nullptr;
}
} // namespace

bool CharacterRules::CheckJobBit_New(int checkBit) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return checkBit == EveryClass || (own && HasClass(checkBit, static_cast<int>(own->_Job)));
}
bool CharacterRules::CheckJobBit_New(int checkBit, ::PCJob PCJob) {
    return checkBit == EveryClass || HasClass(checkBit, static_cast<int>(PCJob));
}

std::string CharacterRules::GetJobName_Bit(int checkBit) {
    if (checkBit == EveryClass) return GameMain::GetTranslationFile("UI.Setting.Acquire.Entire");
    std::string names;
    for (int job = 1; job <= Classes; ++job)
        if (HasClass(checkBit, job)) names += GameMain::GetTranslationFile(TextsOf(job)->MaskName) + " ";
    return names;
}
std::string CharacterRules::GetJobString(int iJob) {
    const ClassTexts* texts = TextsOf(iJob);
    return texts ? GameMain::GetTranslationFile(texts->Name) : "";
}
std::string CharacterRules::GetJobExplain(int iJob) {
    const ClassTexts* texts = TextsOf(iJob);
    return texts ? GameMain::GetTranslationFile(texts->MaskName + std::string("_EXPALN")) : "";
}
std::string CharacterRules::GetJobIcon(::PCJob PCJob) {
    const ClassTexts* texts = TextsOf(static_cast<int>(PCJob));
    return texts ? texts->Icon : "";
}

static List<int> OpenJobs() {
    List<int> jobs;
    for (int job = 1; job <= Classes; ++job)
        if (IsClassOpen(::PCJob{job})) jobs.Add(job);
    return jobs;
}
void CharacterRules::SetJobDropdown(const Ref<Dropdown>& dropdown) {
    List<std::string> labels{GameMain::GetTranslationFile("UI.Transform.Entire")};
    for (int job : OpenJobs()) labels.Add(GetJobString(job));
    dropdown->SetOptions(labels);
}
int CharacterRules::JobChosenIn(const Ref<Dropdown>& dropdown) {
    const List<int> jobs = OpenJobs();
    const int place = dropdown->Value() - 1; // the first choice stands for all classes
    return jobs.Has(place) ? jobs[place] : 0;
}
