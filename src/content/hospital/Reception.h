// The reception: desk, waiting line and the pile of money.
#pragma once

class SceneObject;

// `signs`: patients sign a paper at the desk.
void AddReception(bool signs);
// Somebody who works behind the desk, at place 1 to 3.
SceneObject& AddReceptionist(int place);
