# The clock tower has stopped, and the town with it.
bg town
screen sepia
music calm
veil on time=0 color=#2B140888 &
fade in
page: この町の人は、\nいちども遅刻をしたことがなかった。 | Nobody in this town\nhad ever been late.
sound bell
page: 大時計が鳴ると、みんな顔をしかめて、\nそれから、走った。 | When the great clock struck,\nthey all made a face,\nand then they ran.
music off time=0.3
sound cogs
page stay=1.8: 先週の火曜日までは。 | Until last Tuesday.
screen off
music odd
veil off color=#2B140888
enter gou closed at=225
enter ren at=-210
ren: ゴウ！　待ちあわせは、おとといだぞ。 | Gou! We were to meet the day before yesterday.
gou calm: 町じゅうが遅刻だ。<wait=0.3>\nだから、だれも遅刻じゃない。 | The whole town is late.<wait=0.3> So nobody is.
gou: パン屋は、まだ火曜日の\nパンを焼いてる。\nひとつ、もらっておいた。 | The baker is still baking Tuesday's bread. I got you a loaf.
clear
choice eat keep: 火曜日のパン | Tuesday's Bread || 先週のパンは、まだあたたかい。 | Last week's bread is still warm. || 食べる | Eat it || とっておく | Keep it

point eat
sound thud pitch=1.8 volume=0.6
move ren at=-210,40 time=0.1
move ren at=-210 time=0.1
ren startled: 焼きたてだ！<wait=0.3>\nなのに、なつかしい味がする。 | It's fresh from the oven!<wait=0.3> And it tastes like long ago.
gou glad: 火曜日は、いい日だったからな。 | Well, Tuesday was a good day.
jump tower

point keep
sound paper
ren calm: 水曜日が来たら、食べるよ。 | I'll have it when Wednesday comes.
gou glad: いい心がけだ。\nだれかが待っていないと、来にくい。 | Good. It's hard to come when nobody is waiting for you.

point tower
sound thud
face ren startled
face gou startled
move gou at=250 time=0.15 turn=right
: 時計塔の中で、やかんが鳴いた。 | Inside the clock tower, a kettle howled.
move gou at=225 time=0.15 turn=left
gou closed: あそこに置き忘れられたものが、\nみんな目をさました。 | Everything that was ever left in there has woken up.
ren cross: 行こう。水曜日を届けるんだ。 | Come on. We have a Wednesday to deliver.
sound steps
move ren at=640 time=0.6
gou calm: 待て。<wait=0.5>この段を編んでからだ。 | Wait.<wait=0.5> Let me finish this row.
fade out
