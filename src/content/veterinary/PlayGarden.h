// The garden beside the hall of the veterinary hospital, where healed pets play.
#pragma once

class HospitalBuilder;
class PadBuilder;
class PlayField;
class SceneObject;

// Ready for guests, with all toys and the cleaner.
PlayField& AddPlayGarden(SceneObject& parent);
// With its pads: two toys come at once, the third one by itself.
void AddPlay(HospitalBuilder& builder, PadBuilder& pads);
