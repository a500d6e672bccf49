# A letter for the windmill. The puddles have lost their rain.
bg hills
music calm
camera at=0,2.2,0 far=14 tilt=4
enter hina at=180 scale=0.82 time=0 &
fade in
hina closed: あの雲は「ねぼう」。\nそのとなりが「ねぼうの弟」。 | That cloud is Overslept. The one beside it is Overslept's Brother.
sound steps
enter ren at=-560 scale=0.82 time=0
move ren at=-180 time=0.45
face hina startled
ren glad: ヒナ！　はじめての配達だ！\n風車あてに、一通！ | Hina! Our first delivery! One letter, for the windmill!
hina calm: 風車は、レンが来たほうだよ。 | The windmill is the way you came.
move ren at=-200 time=0.15 turn=left
wait 0.5
move ren at=-180 time=0.15 turn=right
ren closed: ……準備運動だ。 | …That was the warm-up.
sound paper
still letter at=0,360 &
hina: この手紙、ふちがぬれてる。 | The edge of this letter is wet.
ren calm: へんだな。大時計が止まってから、\n雨はいちども降っていないのに。 | Odd. It hasn't rained once since the great clock stopped.
still letter off
clear
# The others step aside for somebody small.
music odd
move ren at=-224 time=0.3 &
move hina at=192 time=0.3
doll drop at=-0.3,-2,0
sound splash
effect splash at=-0.3,0.2,-0.5
walk drop at=-0.3,-0.2,0 time=0.25
face ren startled
face hina startled
emote drop question at=-0.4,-0.9 &
: 水たまりが、こちらを見た。 | The puddle looked at them.
drop: ……あめ？ | …Rain?
ren calm: いや、郵便だ。 | No. Post.
act drop guard once
emote drop sweat at=-0.4,-1 &
hina calm: 自分の雨とはぐれたんだ。\n手紙がぬれてるから、\nお母さんだと思ってる。 | It has lost its rain. The letter is wet, so it thinks that's its mother.
ren closed: わるいけど、これは風車のだ。 | Sorry. This one is for the windmill.
sound splash pitch=0.8
effect splash at=-0.3,0.2,-0.5 scale=1.4
act drop atk
emote drop anger at=-0.4,-0.9 &
hina startled: あ、すねた。<wait=0.4>\n……うしろの二十個も、すねた。 | Oh, now it's sulking.<wait=0.4>\n…So are the twenty behind it.
ren glad: だいじょうぶ。\n配達は、走れば間に合う！ | Never mind. A delivery is never late if you run!
sound steps
move ren at=-620 time=0.35 turn=left
hina closed stay=1.6: ……こんどは、合ってる。 | …That's the right way, for once.
fade out
