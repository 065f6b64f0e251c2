// How the people who work in a hospital are made: a body that walks, and the tools of their trade. Which
// class looks after them is the matter of each hospital.
#pragma once
#include <string>
#include <vector>

#include "content/hospital/people/Staff.h"
#include "people/Looks.h"

class HelperBase;
class LoaderBase;
class NPCBase;
class StaffWalker;
class Storage;

// The object walks; its first child is the body.
SceneObject& MakePerson(SceneObject& parent, const Post& post, std::string name);
void Embody(StaffWalker& person);
template <class T>
T& AddPerson(SceneObject& parent, const Post& post, std::string name) {
    T& person = MakePerson(parent, post, std::move(name)).template Add<T>();
    Embody(person);
    return person;
}

// Outfits by level, all on the same person: clothes tell the work, faces tell colleagues apart.
void Dress(StaffWalker& person, Looks::Table uniforms, int face);
void Dress(StaffWalker& person, const FigureLook& look);  // the same for ever

void AddBurst(NPCBase& person);          // of a new level
Storage& AddHands(StaffWalker& person);  // for things that they carry in front of them

// `number` is that of the pad that hires them, from 1.
void MakeNurse(HelperBase& nurse, int number, Looks::Table uniforms);
void MakeDoctor(HelperBase& doctor, int number, SceneObject& stage, Looks::Table uniforms);
void MakePremiumHelper(HelperBase& helper, int number);
void MakeLoader(LoaderBase& loader, int number, Looks::Table uniforms);

// A column of the table of staff: what each level is worth. Not all rise equally far.
void ReadLevels(std::vector<float>& levels, const char* column);
void ReadLevels(std::vector<int>& levels, const char* column);
