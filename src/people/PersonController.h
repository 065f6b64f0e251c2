// Which pose the parameters of a person's animator lead to.
#pragma once

class Animator;
class SceneObject;

// For the body of a patient or of somebody who works here.
Animator& AddPersonAnimator(SceneObject& body);

// Names of tables, for `Animator::SetController`; their clips are named like the poses. The player also gets
// bored.
const char* PlayerController();
// Somebody who pushes a stretcher lets go of it only to sign.
const char* PusherController();
// For patients at the tattoo chair, and for who sits in the chair where hair is dyed.
const char* TattooController();
const char* HairDyeController();
