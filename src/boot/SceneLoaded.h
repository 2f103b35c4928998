// Quests and the tutorial after a change of the scene.
#pragma once

// To be called after every change. It ends a tutorial that was left open, and on the first map after a sign-in it also
// starts the main quest.
void InitQuestClick();
